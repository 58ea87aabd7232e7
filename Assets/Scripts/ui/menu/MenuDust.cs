namespace Tarnwel;

/// <summary>
/// The menu's backdrop tells how far the party has come: a ring of motes for each sol since the month began, lit where the
/// sun stands, and a comet for each month that has passed.
/// </summary>
[NotSaved("фон меню: строится при открытии")]
public sealed partial class MenuDust : Component
{
    /// <summary>Radius of the first ring and distance from ring to ring, in the menu's pixels.</summary>
    const int R0 = 62, GAP = 9;

    /// <summary>Number of sols in a month.</summary>
    const int MONTH = 30;

    /// <summary>Number of motes in the first ring; each further ring has one more.</summary>
    const int FIRST_RING = 7;

    /// <summary>Height of the rings as a share of their width, as they are seen from a little above.</summary>
    const float SQUASH = 0.62f;

    /// <summary>Factor on the angle by which the light wanders around the sun's place.</summary>
    const float WANDER = 0.35f;

    static readonly Color
        BASE      = new Color32(190, 212, 232),
        SUN_DAY   = new Color32(255, 190, 100),
        SUN_NIGHT = new Color32(100, 160, 255);

    /// <summary>
    /// A mote: its orbit's radius, its first angle, its speed in radians per second, and the first phase of its wobble in radians.
    /// </summary>
    readonly record struct Mote(float Radius, float Angle, float Speed, float Wobble);

    readonly List<Mote> motes = [];
    RawImage view;

    /// <summary>Seconds since the menu opened.</summary>
    float t;

    /// <summary>Angle at which the sun stood when the menu opened: from 0 at the right, counter-clockwise, in radians.</summary>
    float sun;
    bool night;

    /// <summary>Whole months that the party has lasted; each has a comet.</summary>
    int months;

    public static MenuDust Create(UiObject parent)
    {
        var dust = new UiObject("dust", parent);
        dust.Stretch();
        var made = dust.Add<MenuDust>();
        made.view = dust.Add<RawImage>();
        made.view.CatchesPointer = false;
        return made;
    }

    /// <summary>Lays out the rings and comets for the party as it is now. Called when the menu opens.</summary>
    public void Begin()
    {
        var world = World.I.Alive();
        int days = Math.Max(0, (world?.Day ?? 1) - 1);
        (months, night, t) = (days / MONTH, world?.IsNight ?? false, 0);
        sun = MathF.PI - MathF.Tau * SunShare(world);

        motes.Clear();
        // A fixed seed scatters the motes alike whenever the menu opens.
        var dice = new Random(3);
        float Roll() => (float)dice.NextDouble();
        for (int i = 0; i <= days % MONTH; i++)
        {
            int count = i + FIRST_RING;
            for (int j = 0; j < count; j++)
            {
                float radius = R0 + GAP * i + 4 * Roll() - 2, angle = (j + 0.4f * Roll()) * MathF.Tau / count;
                float speed = Math.Max(0.3f, 1 - 0.04f * i) * (0.045f + 0.01f * Roll());
                motes.Add(new(radius, angle, i % 2 == 0 ? speed : -speed, 6.28f * Roll()));
            }
        }
    }

    /// <summary>Position of the sun on its way around: 0 at dawn, 0.5 at dusk, 1 at the next dawn; noon without a world.</summary>
    static float SunShare(World world)
    {
        if (world == null) return 0.25f;
        float length = world.IsNight ? World.NightLength : World.DayLength;
        return (world.IsNight ? 0.5f : 0) + Maths.Clamp01(world.CycleT / length) * 0.5f;
    }

    protected override void OnFrame()
    {
        t += Time.RealDelta;
        Clear();
        float angle = sun + WANDER * (0.25f * Maths.Sin(0.13f * t) + 0.15f * Maths.Sin(0.07f * t + 1.3f));
        var light = night ? SUN_NIGHT : SUN_DAY;
        foreach (var mote in motes) Draw(mote, angle, light);
        for (int i = 0; i < months; i++) DrawComet(i, night ? COMET_NIGHT : WARM);
        ShowPicture();
    }

    void Draw(in Mote mote, float sunAngle, Color light)
    {
        float angle = mote.Angle + mote.Speed * t, off = 2 * Math.Abs(Wrap(angle - sunAngle)), lit = Maths.Exp(-off * off);
        var place = Orbit(mote.Radius + 1.2f * Maths.Sin(mote.Wobble + 0.35f * t), angle);
        var colour = Color.Lerp(BASE, light, lit);
        Splat(place, colour, Math.Min(1, 0.95f + 0.9f * lit));
        if (lit <= 0.15f) return;
        float glow = 0.55f * lit;
        Splat(place + Vector2.UnitX, colour, glow);
        Splat(place - Vector2.UnitX, colour, glow);
        Splat(place + Vector2.UnitY, colour, glow);
        Splat(place - Vector2.UnitY, colour, glow);
    }

    static float Wrap(float angle) => Maths.Repeat(angle + MathF.PI, MathF.Tau) - MathF.PI;

    /// <summary>Place in the picture of a point on a ring: the angle counts from the right, counter-clockwise.</summary>
    Vector2 Orbit(float radius, float angle) =>
        new(tw / 2f + radius * Maths.Cos(angle), th / 2f + radius * Maths.Sin(angle) * SQUASH);
}
