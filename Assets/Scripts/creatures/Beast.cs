namespace Tarnwel;

/// <summary>A creature whose body comes with one of several chassis.</summary>
[Unbuilt]
public abstract partial class Beast : Enemy;
