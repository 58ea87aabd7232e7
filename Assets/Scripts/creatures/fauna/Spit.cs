namespace Tarnwel;

/// <summary>What a spitter spits.</summary>
public partial class Spit : Component;
