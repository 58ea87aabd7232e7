namespace Tarnwel;

/// <summary>Gives a hero a new backpack, under a dome.</summary>
public sealed partial class PackHandover : Component;
