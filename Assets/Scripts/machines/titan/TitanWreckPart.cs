namespace Tarnwel;

/// <summary>One of the six parts that a titan breaks into.</summary>
public sealed partial class TitanWreckPart : Entity;
