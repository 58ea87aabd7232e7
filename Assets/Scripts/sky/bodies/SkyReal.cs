namespace Tarnwel;

/// <summary>Draws the sky with its cloud cover, view by view.</summary>
public static partial class SkyReal;
