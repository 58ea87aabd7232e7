namespace Tarnwel;

/// <summary>A machine gunner's shot.</summary>
public partial class Bullet : Component;
