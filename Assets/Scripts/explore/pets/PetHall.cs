namespace Tarnwel;

/// <summary>The eight places for pets: which is home, who owns it, and where it waits.</summary>
public static partial class PetHall;
