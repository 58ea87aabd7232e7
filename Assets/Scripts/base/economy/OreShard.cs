namespace Tarnwel;

/// <summary>A loose chunk of iron ore.</summary>
public sealed partial class OreShard : Entity;
