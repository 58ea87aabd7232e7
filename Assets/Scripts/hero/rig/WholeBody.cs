namespace Tarnwel;

/// <summary>A walker drawn from one sheet.</summary>
public sealed partial class WholeBody;
