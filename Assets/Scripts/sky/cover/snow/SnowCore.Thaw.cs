namespace Tarnwel;

// How snow goes: creatures are hot, and a thaw spreads from the tree once it has freed its oxygen.
public partial class SnowCore
{
    /// <summary>Square pixels of melted snow that make one puff of steam.</summary>
    const float STEAM_PER = 2.5f;

    /// <summary>Pixels of snow on top of things: after the first flakes, and at most.</summary>
    const float CAP_FIRST = 3.5f, CAP_MOST = 6;

    /// <summary>Height of fallen snow that adds one pixel on top of things.</summary>
    const float FALL_PER_CAP = 12;

    /// <summary>Alpha of painted snow that leaves nothing behind when it thaws. The art tool's class Thaw gives it.</summary>
    const float GONE_ALPHA = 224f / 255;

    static readonly Color STEAM = new(0.92f, 0.95f, 1, 0.42f);

    static readonly int ThawFromId = Shaders.Id("_ThawFrom"), ThawFrontId = Shaders.Id("_ThawFront"),
        ThawEdgeId = Shaders.Id("_ThawEdge"), GoneId = Shaders.Id("_GoneAlpha"), CapId = Shaders.Id("_SnowCap"),
        RimeId = Shaders.Id("_Rime"), RimeDirId = Shaders.Id("_RimeDir"), RimeDenseId = Shaders.Id("_RimeDense");

    /// <summary>Shader switch for snow and rime on things.</summary>
    const string WINTER = "WINTER";

    /// <summary>Front: the thaw spreads from the tree. Everywhere: a cheat has made the air good in the whole world.</summary>
    enum ThawMode { Not, Front, Everywhere }

    ThawMode thawMode;

    /// <summary>Pixels of snow per second that thaw.</summary>
    float thawRate;

    /// <summary>World x at which the thaw began, pixels that its front has come, and width of its soft edge.</summary>
    float thawFrom, thawFront, thawEdge;

    /// <summary>Pixels per second of the front while it moves.</summary>
    float frontSpeed;

    /// <summary>Value of totals.Waned when it last snowed, or when the last snow was removed.</summary>
    float thawMark;

    /// <summary>Square pixels of melted snow that haven't given steam yet.</summary>
    float steamDue;

    /// <summary>Tells the materials that this world has no winter.</summary>
    public static void NoWinter()
    {
        Shaders.Switch(WINTER, on: false);
        ShareThaw(from: 0, World.THAW_EVERYWHERE, edge: 0, cap: 0);
        ShareRime(grown: 0, side: -1, dense: 0);
        Shaders.Values.Set(DiamondId, 0f);
    }

    /// <summary>Tells the materials how much snow and rime there is on things.</summary>
    void ThawGlobals()
    {
        if (!world.ThawSpan(out float from, out float front, out float edge))
            front = world.ThawAt(x: 0) > 0 ? World.THAW_EVERYWHERE : -1;
        ShareThaw(from, front, edge, Lying ? Math.Min(CAP_MOST, CAP_FIRST + totals.Fallen / FALL_PER_CAP) : 0);
        var sky = Weather.I.Alive();
        ShareRime(Maths.Clamp01(sky?.Rime ?? 0) * LightCore.Air, sky?.RimeSide ?? -1, Maths.Clamp01(Cfg.rimeDense));
    }

    /// <param name="front">Pixels that the thaw has come; below 0 if nothing thaws.</param>
    /// <param name="cap">Pixels of snow on top of things.</param>
    static void ShareThaw(float from, float front, float edge, float cap)
    {
        Shaders.Values.Set(ThawFromId, from);
        Shaders.Values.Set(ThawFrontId, front);
        Shaders.Values.Set(ThawEdgeId, edge);
        Shaders.Values.Set(CapId, cap);
        // Snow that has thawed throws no shadow.
        Shaders.Values.Set(GoneId, front > 0 ? GONE_ALPHA : 0);
    }

    /// <param name="grown">How much rime lies on things, 0 to 1.</param>
    /// <param name="side">Side of things on which it grows, from −1 (left) to 1 (right).</param>
    /// <param name="dense">How dense it gets, 0 to 1.</param>
    static void ShareRime(float grown, float side, float dense)
    {
        Shaders.Values.Set(RimeId, grown);
        Shaders.Values.Set(RimeDirId, side);
        Shaders.Values.Set(RimeDenseId, dense);
    }

    /// <summary>Updates where the thaw has come and how fast snow thaws.</summary>
    void FollowThaw(float dt)
    {
        float was = thawFront;
        thawRate = Math.Max(0, Cfg.thawMelt);
        bool moves = world.ThawSpan(out thawFrom, out thawFront, out thawEdge);
        if (thawRate == 0) thawMode = ThawMode.Not;
        else if (moves) thawMode = thawFront > 0 ? ThawMode.Front : ThawMode.Not;
        else thawMode = world.ThawAt(x: 0) > 0 ? ThawMode.Everywhere : ThawMode.Not;

        // The first frame of a loaded party only tells where the front is, not how fast it moves.
        if (thawMode == ThawMode.Front && clock > dt) frontSpeed = Math.Max(frontSpeed, (thawFront - was) / dt);
        if (thawMode == ThawMode.Everywhere) totals.Waned += thawRate * dt;
    }

    /// <summary>Removes the last snow once more has thawed everywhere than can have lain.</summary>
    void EndThaw(bool falling)
    {
        if (falling) thawMark = totals.Waned;
        if (Flying > 0 || totals.Waned - thawMark <= settings.Max + 1) return;
        ClearAll();
        thawMark = totals.Waned;
    }

    /// <summary>Pixels by which the front has passed a place.</summary>
    float Passed(float x) => thawFront - Math.Abs(x - thawFrom);

    protected override void Wane(int lo, int hi, float seconds)
    {
        if (thawMode == ThawMode.Not) return;
        for (int c = lo; c <= hi; c++)
            Scrape(c, thawRate * seconds * (thawMode == ThawMode.Front ? Ease.Smooth(Passed(c - origin) / thawEdge) : 1));
    }

    /// <summary>Height that a column lost to the front while it slept. What thaws everywhere is in the totals.</summary>
    protected override float LostAsleep(float x, float seconds)
    {
        float passed = Passed(x);
        if (thawMode != ThawMode.Front || passed <= 0) return 0;
        float thawing = frontSpeed > 0.001f ? Math.Min(seconds, passed / frontSpeed) : seconds;
        return thawing * thawRate * Ease.Smooth(passed / thawEdge);
    }

    /// <summary>Melts the snow around creatures.</summary>
    void Melt(float dt)
    {
        float rate = Cfg.melt, reach = Math.Max(0, Cfg.meltReach);
        if (rate <= 0) return;
        foreach (var enemy in world.Enemies)
        {
            if (!enemy.IsOn() || !farTick && !IsAwake(enemy.X)) continue;
            float x = enemy.X, body = Math.Max(SMALL_HALF, enemy.Width / 2);
            if (enemy.Flies && enemy.Pos.Y > Top(x) + body + reach) continue;
            if (IsAwake(x)) MeltAround(x, body, reach, rate * dt);
            else Shave(x, FAR_STEP * rate * Math.Min(1, (reach + 2 * body) / BLOCK));
        }
    }

    /// <summary>Melts the snow under a fire, and less and less of it for another halfWidth to each side.</summary>
    /// <param name="depth">Pixels of snow that melt.</param>
    public static void Scorch(float x, float halfWidth, float depth)
    {
        if (I.Lives() && I.Lying) I.Thin(x, halfWidth, halfWidth, depth);
    }

    /// <summary>Melts the snow around a hot body, with steam.</summary>
    void MeltAround(float x, float body, float reach, float depth)
    {
        float melted = Thin(x, body, reach, depth);
        if (melted <= 0 || Cfg.steam <= 0.5f || !Seen(x, margin: 20)) return;
        for (steamDue += melted; steamDue >= STEAM_PER; steamDue -= STEAM_PER)
        {
            float at = x + Vary(-1, 1) * (body + reach / 2);
            Motes.Emit(new(at, Top(at) + 1), new(Vary(-4, 4), Vary(8, 16)), life: Vary(0.9f, 1.6f), STEAM, size: Vary(2, 4),
                Motes.Look.Puff, accel: new(0, 5), drag: 0.8f, grow: 1.5f, order: ORDER_MOTE);
        }
    }

    /// <summary>
    /// Takes snow off the ground under a body, and less and less beside it. Returns how much it took, in square pixels.
    /// </summary>
    /// <param name="body">Half the body's width.</param>
    /// <param name="reach">Pixels beside the body at which nothing is taken any more.</param>
    float Thin(float x, float body, float reach, float depth)
    {
        int lo = Col(x - body - reach), hi = Col(x + body + reach);
        float taken = 0;
        for (int c = lo; c <= hi; c++)
            taken += Scrape(c, depth * Maths.Clamp01(1 - (Math.Abs(c - origin - x) - body) / Math.Max(1, reach)));
        if (taken > 0) Disturb(lo, hi);
        return taken;
    }
}
