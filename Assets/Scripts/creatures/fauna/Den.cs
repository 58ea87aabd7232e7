namespace Tarnwel;

/// <summary>A lair that peaceful animals live in.</summary>
public partial class Den : Entity;
