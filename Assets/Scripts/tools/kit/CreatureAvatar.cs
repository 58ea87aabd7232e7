namespace Tarnwel;

/// <summary>How a creature's portrait is framed.</summary>
public static partial class CreatureAvatar;
