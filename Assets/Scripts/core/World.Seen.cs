namespace Tarnwel;

// What players may see of the world. It goes by a screen of SCREEN_W by SCREEN_H pixels, not by the window, so that all machines
// agree.
public sealed partial class World
{
    /// <summary>Width divided by height of the widest screen that counts.</summary>
    const float RULE_ASPECT = 2.4f;

    /// <summary>Pixels beyond the screen's edge in which things still count as seen.</summary>
    const float UNSEEN_MARGIN = 24;

    readonly UnseenSpawns unseenSpawns = new();

    /// <summary>Lets a thing appear as soon as no player sees its place.</summary>
    /// <param name="tryPlace">Places the thing unless a player sees its place; returns false to be called again later.</param>
    /// <param name="tryNow">Whether to try at once; otherwise the first try comes with the next frames.</param>
    public void SpawnUnseen(string what, Func<bool> tryPlace, bool tryNow) => unseenSpawns.SpawnUnseen(what, tryPlace, tryNow);
    internal void TickUnseen(float dt) => unseenSpawns.TickUnseen(dt);

    /// <summary>Half the width in pixels of a usual view. OnScreen counts with the widest one.</summary>
    public float SeenHalf => SCREEN_W / 2 / RuleZoom * Math.Max(ZoomCore.Mode, 1);

    /// <summary>The zoom of the settings. The pixel-perfect zoom doesn't count here, since it depends on the window.</summary>
    static float RuleZoom => Math.Max(Cam.baseZoom, 0.1f);

    /// <summary>
    /// Factor by which a player's machine widens his view, at least 1. ZoomCore knows only the first player's machine, and the
    /// titan may be the second one's. The colossus always takes both.
    /// </summary>
    static float Widest => Math.Max(Math.Max(ZoomCore.Mode, 1), TitanField.SeatIn(1) ? Cam.titanZoom : 1);

    /// <summary>
    /// Whether a player could see a thing at x that is twice "half" wide. This goes by the players' places, not by a camera.
    /// </summary>
    public bool OnScreen(float x, float half)
    {
        if (LayoutScreen.Holds)
            return Protagonist.Lives() && Math.Abs(x - Protagonist.X) < SCREEN_W / 2 / BaseZoom + half + UNSEEN_MARGIN;
        var viewer = ViewerNear(x);
        if (!viewer.Lives()) return false;
        float seen = SCREEN_H / 2 / RuleZoom * RULE_ASPECT * Widest;
        return Math.Abs(x - viewer.X) < seen + Cam.lookAhead + half + UNSEEN_MARGIN;
    }

    /// <summary>
    /// A random x in sight of a player. While two players are both in space it lies around the base; on a test stand without the
    /// hero it lies in the developer's view.
    /// </summary>
    /// <param name="part">Share of the view's width, around its middle, in which x lies.</param>
    public float RandomSeenX(float part)
    {
        PlayerBody body = Viewer(seat: 0).Alive(), other = Viewer(seat: 1).Alive();
        if (body == null || other != null && Dice.value >= 0.5f) body = other;
        float middle = body?.X ?? (Seat.Two ? HomeX : CameraX);
        return middle + Dice.Range(-1f, 1f) * SeenHalf * part;
    }
}
