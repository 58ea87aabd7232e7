namespace Tarnwel;

/// <summary>A creature that is put together from a head, a body and a chassis.</summary>
[Unbuilt]
public abstract partial class Alien : Enemy;
