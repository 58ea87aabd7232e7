namespace Tarnwel;

/// <summary>The ruin that shows the titan's code.</summary>
public sealed partial class TitanInstitute : Entity;
