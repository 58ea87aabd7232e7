namespace Tarnwel;

/// <summary>
/// What players may see of the world. It goes by the rules' screen, not by the window, so that all machines agree.
/// </summary>
public sealed partial class World
{
    const float RULE_ASPECT = 2.4f;

    /// <summary>Beyond the screen's edge, for safety.</summary>
    const float UNSEEN_MARGIN = 24;

    readonly UnseenSpawns unseenSpawns = new();

    /// <summary>Lets a thing appear as soon as no player sees its place.</summary>
    /// <param name="tryPlace">Places the thing; false when it can't yet.</param>
    public void SpawnUnseen(string what, Func<bool> tryPlace, bool tryNow) => unseenSpawns.SpawnUnseen(what, tryPlace, tryNow);
    internal void TickUnseen(float dt) => unseenSpawns.TickUnseen(dt);

    /// <summary>Half the width that a view shows.</summary>
    public float SeenHalf => SCREEN_W / 2 / RuleZoom * Math.Max(ZoomCore.Mode, 1);

    /// <summary>The clean zoom depends on the window, so it doesn't count here.</summary>
    static float RuleZoom => Math.Max(Cam.baseZoom, 0.1f);

    /// <summary>Somebody could see a thing of this half width there.</summary>
    public bool OnScreen(float x, float half)
    {
        if (LayoutScreen.Holds)
            return Protagonist.Lives() && Math.Abs(x - Protagonist.X) < SCREEN_W / 2 / BaseZoom + half + UNSEEN_MARGIN;
        var viewer = ViewerNear(x);
        if (!viewer.Lives()) return false;
        float seen = SCREEN_H / 2 / RuleZoom * RULE_ASPECT * Math.Max(ZoomCore.Mode, 1);
        return Math.Abs(x - viewer.X) < seen + Cam.lookAhead + half + UNSEEN_MARGIN;
    }

    /// <summary>Somewhere in sight of a player; NaN without players.</summary>
    /// <param name="k">How much of what he sees counts.</param>
    public float RandomSeenX(float k)
    {
        var body = Player.Alive();
        var other = Seat.Two ? SecondPlayer.Alive() : null;
        if (body == null || other != null && Dice.value >= 0.5f) body = other;
        return body == null ? float.NaN : body.X + Dice.Range(-1f, 1f) * SeenHalf * k;
    }
}
