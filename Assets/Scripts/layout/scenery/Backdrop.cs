namespace Tarnwel;

/// <summary>A ruined building of the city behind the ground.</summary>
public sealed partial class Backdrop : Component;
