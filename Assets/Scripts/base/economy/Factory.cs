namespace Tarnwel;

/// <summary>The factory that sells robots.</summary>
public sealed partial class Factory : Entity;
