namespace Tarnwel;

/// <summary>Draws the dust storm.</summary>
public sealed partial class Duststorm : Component
{
    public static Duststorm I;

    [Unbuilt] public void Tick(float delta) { }

    /// <summary>Streaks that cling to the screen follow this view.</summary>
    [Unbuilt] public void ViewShift(float camX) { }
}
