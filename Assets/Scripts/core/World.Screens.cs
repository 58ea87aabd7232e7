namespace Tarnwel;

/// <summary>The screens that open over the world.</summary>
public partial class World
{
    /// <summary>The factory's assembly screen.</summary>
    [Unbuilt] public bool InScreen => false;

    /// <summary>Whose it is; −1 while it is shut.</summary>
    [Unbuilt] public int ScreenSeat => -1;

    /// <summary>The settings editor.</summary>
    [Unbuilt] public bool MenuOpen => false;
}
