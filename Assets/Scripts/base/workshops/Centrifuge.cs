namespace Tarnwel;

/// <summary>The carousel, a workshop that makes the rocket's cabin.</summary>
public sealed partial class Centrifuge : Entity;
