namespace Tarnwel;

/// <summary>
/// A broken planet that foretells a blood night: it is seen on the day before, and crosses the sun on the day itself.
/// A blood night that a fallen cave brings comes without it.
/// </summary>
[NotSaved("затмение: считается заново по дню и часам мира")]
public sealed partial class Eclipse : Component
{
    /// <summary>Omen: on the day before, the planet passes beside the sun. Full: on the day itself it crosses the sun.</summary>
    public enum Kind { None, Omen, Full }

    // The shaders have the next two numbers as SUN_RADIUS and SUN_TOP in Air.part, and bare in FlightSky.glsl.
    /// <summary>Radius of the sun, in heights of the view.</summary>
    public const float SUN_R = 0.04f;

    /// <summary>Distance of the sun from the top of the view at noon, in heights of the view.</summary>
    public const float ARC_TOP = 0.18f;

    /// <summary>Gap that the omen's planet keeps from the sun, in heights of the view.</summary>
    public const float OMEN_GAP = 0.035f;

    /// <summary>Share of the daylight that is left at the darkest.</summary>
    const float DAY_FLOOR = 0.05f;

    /// <summary>How far the sky takes on the planet's colour at the darkest, and in the dim light that follows.</summary>
    const float SKY_DARK = 0.92f, SKY_AFTER = 0.28f;

    /// <summary>Share of the haze around the sun that is gone at the darkest.</summary>
    const float HAZE_LOST = 0.9f;

    /// <summary>How far the dim light that follows has the planet's colour, as a share of the setting for the darkest.</summary>
    const float GLOW_AFTER = 0.35f;

    /// <summary>
    /// The view by which the daylight is worked out, and its <see cref="SkyGradients.SunEdge"/>: daylight changes play, so it must
    /// not depend on a window, nor on a developer's own horizon.
    /// </summary>
    const float RULE_ASPECT = 16f / 9, RULE_HEIGHT = 360, RULE_EDGE = 0.56f;

    static readonly int EclipseId = Shaders.Id("_Eclipse"), EclipseColId = Shaders.Id("_EclipseCol");
    static readonly int SunHazeId = Shaders.Id("_SunHaze"), SunLightId = Shaders.Id("_SunLight");

    public static Eclipse I;

    public Kind Now;

    /// <summary>The face that the planet shows, as an index of OmenKit.Sides.</summary>
    public int Side;

    /// <summary>Share of the sun that is covered.</summary>
    public float Cover;

    /// <summary>How dark the covered sun makes the world, 0 to 1.</summary>
    public float Dark;

    /// <summary>How far the dim light that follows the eclipse has come, 0 to 1.</summary>
    public float After;

    /// <summary>True while the planet touches the sun.</summary>
    public bool Touching;

    /// <summary>Share of the daylight that is left.</summary>
    public float DayK = 1;

    /// <summary>Colour in which this face of the planet glows. The darkened sky and light take it on.</summary>
    public Color Glow = new(0.75f, 0.26f, 0.56f);

    /// <summary>
    /// seen: the planet's way as the view shows it. ruled: the way by which the rules of the game work out the daylight.
    /// </summary>
    readonly Transit seen = new(), ruled = new();

    /// <summary>In shares of the view, from its upper left corner: the sun, and the planet's point that is to cross it.</summary>
    Vector2 sunUv, aimUv;

    /// <summary>Way from the planet's middle to its point that crosses the sun, in pixels of its sheet.</summary>
    Vector2 aimPx;

    static GameConfig.EclipseCfg Cfg => GameConfig.I.eclipse;

    /// <summary>When the eclipse begins (t0) and ends (t1), as shares of the day.</summary>
    public static void Window(GameConfig.EclipseCfg cfg, out float t0, out float t1)
    {
        t0 = Math.Clamp(cfg.from, 0.05f, 0.9f);
        t1 = Math.Clamp(cfg.to, t0 + 0.02f, 0.95f);
    }

    /// <summary>
    /// Distance of the sun from the top of the view, in heights of the view, when the share s of the day is over.
    /// </summary>
    public static float Arc(float s) => Arc(s, SkyGradients.SunEdge);

    /// <param name="edge">That distance when the day begins and ends.</param>
    internal static float Arc(float s, float edge) => ARC_TOP + 4 * (s - 0.5f) * (s - 0.5f) * (edge - ARC_TOP);

    /// <summary>Works out the eclipse of this frame.</summary>
    /// <param name="refH">The view's height in pixels of the planet's sheet.</param>
    public void Frame(World w, float aspect, float refH)
    {
        (Now, Cover, Dark, After, Touching, DayK) = (Kind.None, 0, 0, 0, false, 1);
        if (!w.Lives() || w.IsNight)
        {
            solid = 0;
            return;
        }
        float t = Maths.Clamp01(w.CycleT / Math.Max(World.DayLength, 1));
        sunUv = new(t, Arc(t));
        // Also without an omen: the planet of one that has just ended is still fading.
        if (!w.SkyRedToday) PassBelow(t, Math.Max(refH, 1));
        int sol = w.DifficultyIndex + (w.SkyRedToday ? 0 : 1);
        if (sol == 0 || !w.SkyRedToday && !w.SkyRedTomorrow) return;
        Now = w.SkyRedToday ? Kind.Full : Kind.Omen;
        Side = (RaidPlan.Mix(w.RaidSeed, sol) & int.MaxValue) % OmenKit.Sides.Length;
        Glow = new Vector4(OmenKit.Glow[Side], 1);
        if (Now == Kind.Full) Cross(t, 1 - w.DuskNow, aspect, Math.Max(refH, 1));
    }

    /// <summary>Moves the planet across the sun, and works out how dark it gets.</summary>
    void Cross(float t, float beforeDusk, float aspect, float refH)
    {
        Window(Cfg, out float t0, out float t1);
        aimPx = OmenKit.Aim[Side];
        // The largest disc around that point which lies within the planet.
        float radius = OmenKit.NEAR_R - MathF.Sqrt(aimPx.X * aimPx.X + aimPx.Y * aimPx.Y);
        seen.Follow(t, t0, t1, radius / refH, aspect, SkyGradients.SunEdge);
        ruled.Follow(t, t0, t1, radius / RULE_HEIGHT, RULE_ASPECT, RULE_EDGE);
        aimUv = new(seen.At, Arc(seen.At));
        (Cover, Dark, After, Touching) = (seen.Cover, Ease.Smooth(seen.Cover), seen.After * beforeDusk, t0 <= t && t <= t1);
        DayK = Maths.Smooth(Maths.Lerp(1, Maths.Clamp01(Cfg.after), ruled.After * beforeDusk), DAY_FLOOR, ruled.Cover);
    }

    /// <summary>Moves the omen's planet past below the sun.</summary>
    void PassBelow(float t, float refH)
    {
        float at = (t - 0.5f) * Math.Max(Cfg.omenSpeed, 1.05f) + 0.5f;
        (aimPx, aimUv) = (default, new(at, Arc(at) + SUN_R + OmenKit.FAR_R / refH + OMEN_GAP));
    }

    /// <summary>What the eclipse leaves of the daylight's colour.</summary>
    public Color Light(Color lit, Color night)
    {
        if (Now != Kind.Full) return lit;
        float glow = Maths.Clamp01(Cfg.glow);
        var total = WithLuma(Color.Lerp(night, Glow, glow), World.LinLuma(night) * Math.Max(Cfg.dark, 0));
        var dim = lit * Maths.Clamp01(Cfg.after);
        dim = Color.Lerp(dim, WithLuma(Glow, World.LinLuma(dim)), GLOW_AFTER * glow);
        return Color.Lerp(Color.Lerp(lit, dim, After), total, Dark).WithAlpha(1);
    }

    /// <summary>Tells the sky's shader about the eclipse.</summary>
    public void Sky(Material m, float daylight)
    {
        m.Values.Set(EclipseId, Math.Max(SKY_AFTER * After, SKY_DARK * Dark));
        m.Values.Set(EclipseColId, Glow);
        m.Values.Set(SunHazeId, 1 - HAZE_LOST * Dark);
        m.Values.Set(SunLightId, Maths.Clamp01(daylight / Math.Max(DayK, 0.02f)));
    }

    public string Report(Color light) =>
        FormattableString.Invariant($"sky={Now} side={(Now == Kind.None ? "-" : OmenKit.Sides[Side])} planet={aimUv.X:F3} ") +
        FormattableString.Invariant($"cover={Cover:F2} dark={Dark:F2} after={After:F2} touch={(Touching ? 1 : 0)} ") +
        FormattableString.Invariant($"dayK={DayK:F2} light={World.LinLuma(light):F3} pollen={pollen?.DrawnCount ?? 0}");

    static Color WithLuma(Color c, float luma) => (c * (luma / Math.Max(World.LinLuma(c), 0.001f))).WithAlpha(1);
}
