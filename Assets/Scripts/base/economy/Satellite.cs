namespace Tarnwel;

/// <summary>A fallen satellite with energy left in it.</summary>
public sealed partial class Satellite : Entity;
