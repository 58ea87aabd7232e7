using System.Globalization;
using System.Runtime.InteropServices;

namespace Tarnwel;

// Shows damage as numbers that rise. Hits on the same target within a moment are added up to one number.
public static partial class HpView
{
    /// <summary>Seconds that a number is shown.</summary>
    const float LIFE = 1.3f;

    /// <summary>Share of its life after which a number fades.</summary>
    const float FADES_FROM = 0.55f;

    /// <summary>Seconds in which hits are added up to one number.</summary>
    const float GATHER = 0.25f;

    /// <summary>Speeds at which a number starts, in pixels per second: upwards, and at most to a side.</summary>
    const float RISE = 68, DRIFT = 14;

    /// <summary>How fast the rise slows down, in pixels per second squared.</summary>
    const float FALL = 60;

    /// <summary>Rate per second at which the sideways speed drops.</summary>
    const float DRAG = 2;

    /// <summary>The sheet's glyphs in their order.</summary>
    const string GLYPHS = "0123456789.";

    /// <summary>Pixels: width of a digit with the gap after it, and its middle.</summary>
    const int CELL_W = 6, CELL_MIDDLE = 3;

    static readonly Color NUM = new(0.82f, 0.12f, 0.22f), NUM_SHADE = new(0.25f, 0.02f, 0.03f, 0.8f);

    /// <summary>Hits on one target that are still added up.</summary>
    /// <param name="T">Seconds since the first of them.</param>
    record struct Sum(float Dealt, float T, Vector2 At);

    /// <summary>A number that rises.</summary>
    /// <param name="V">Speed in pixels per second.</param>
    /// <param name="T">Seconds since it appeared.</param>
    record struct Pop(Vector2 At, Vector2 V, float T, string Text);

    [Party] static readonly List<Pop> pops = [];
    [Party] static readonly Dictionary<Component, Sum> gathering = [];

    /// <summary>Targets whose hits have been added up.</summary>
    [Lasting(Because.SCRATCH)] static readonly List<Component> flush = [];
    [Lasting(Because.ASSET)] static Sprite[] glyphs;

    /// <summary>Shows the damage that a creature takes. Neither this method nor those for other targets below do any harm.</summary>
    public static void Damage(Enemy e, float dealt)
    {
        if (Counts(e, dealt)) Gather(e, dealt, e.X, Top(e) + ABOVE, e.Hp <= 0);
    }

    public static void WallDamage(Wall w, float dealt)
    {
        if (Counts(w, dealt)) Gather(w, dealt, w.X, WallTop(w) + ABOVE, w.Hp <= 0);
    }

    public static void OrbDamage(TurretOrb o, float dealt)
    {
        if (Counts(o, dealt)) Gather(o, dealt, o.X, OrbTop(o) + ABOVE, o.Hp <= 0);
    }

    public static void RobotDamage(Robot r, float dealt)
    {
        if (Counts(r, dealt)) Gather(r, dealt, r.X, r.Top + ABOVE, r.Hp <= 0);
    }

    public static void CaveDamage(Cave c, float dealt)
    {
        if (Counts(c, dealt)) Gather(c, dealt, c.X, CaveTop(c) + ABOVE, c.HpNow <= 0);
    }

    public static void BossDamage(RiftBoss b, float dealt)
    {
        if (Counts(b, dealt)) Gather(b, dealt, b.AimX, b.BarTop + ABOVE, !b.Alive || b.HpNow <= 0);
    }

    public static void SaltDamage(SaltRock r, float dealt)
    {
        if (Counts(r, dealt)) Gather(r, dealt, r.AimX, r.BarTop + ABOVE, !r.Alive || r.HpNow <= 0);
    }

    public static void TitanDamage(TitanField t, float dealt)
    {
        if (Counts(t, dealt)) Gather(t, dealt, t.TitanX, TITAN_TOP + ABOVE, t.Hp <= 0);
    }

    static bool Counts(Component target, float dealt) => Cheats.ShowHp && dealt > 0 && target.Lives();

    /// <summary>Adds a hit to its target's number, which is shown at once if the target is dead.</summary>
    static void Gather(Component target, float dealt, float x, float y, bool dead)
    {
        ref var sum = ref CollectionsMarshal.GetValueRefOrAddDefault(gathering, target, out _);
        sum = new(sum.Dealt + dealt, dead ? GATHER : sum.T, new(x, y));
    }

    static void Advance(float dt)
    {
        flush.Clear();
        foreach (var (target, _) in gathering)
        {
            ref var sum = ref CollectionsMarshal.GetValueRefOrNullRef(gathering, target);
            sum.T += dt;
            if (sum.T >= GATHER || !target.Lives()) flush.Add(target);
        }
        foreach (var target in flush)
            if (gathering.Remove(target, out var sum)) pops.Add(new(sum.At, new(Vary(-DRIFT, DRIFT), RISE), 0, Text(sum.Dealt)));
        for (int i = pops.Count - 1; i >= 0; i--)
        {
            pops[i] = Flown(pops[i], dt);
            if (pops[i].T >= LIFE) pops.RemoveAt(i);
            else Show(pops[i]);
        }
    }

    static Pop Flown(Pop pop, float dt)
    {
        var (at, speed) = (pop.At, pop.V);
        speed.Y -= FALL * dt;
        speed.X *= Math.Max(0, 1 - DRAG * dt);
        return pop with { At = at + dt * speed, V = speed, T = pop.T + dt };
    }

    static void Show(Pop pop)
    {
        float k = pop.T / LIFE, alpha = k < FADES_FROM ? 1 : 1 - (k - FADES_FROM) / (1 - FADES_FROM);
        var at = Maths.Round(pop.At.X - Width(pop.Text) / 2f, pop.At.Y);
        Draw(pop.Text, at + new Vector2(1, -1), NUM_SHADE.WithAlpha(NUM_SHADE.A * alpha), ORDER + 1);
        Draw(pop.Text, at, NUM.WithAlpha(alpha), ORDER + 2);
    }

    /// <summary>Writes an amount. Small ones have a decimal; others are whole numbers, and never 0.</summary>
    static string Text(float dealt)
    {
        float tenths = Maths.Round(dealt * 10) / 10;
        return tenths < 10 && !Maths.Near(tenths, Maths.Round(tenths))
            ? tenths.ToString("0.0", CultureInfo.InvariantCulture)
            : Math.Max(Maths.RoundInt(tenths), 1).ToString(CultureInfo.InvariantCulture);
    }

    static int Width(string text)
    {
        int width = -1; // the last glyph's gap doesn't count
        foreach (char c in text) width += Pen(c);
        return width;
    }

    /// <summary>Pixels from one glyph to the next.</summary>
    static int Pen(char c) => c switch { '1' => 4, '.' => 2, _ => CELL_W };

    static void Draw(string text, Vector2 at, Color color, int order)
    {
        glyphs ??= Tex.Frames("dmg_digits");
        if (glyphs == null || glyphs.Length < GLYPHS.Length) return;
        foreach (char c in text)
        {
            if (GLYPHS.IndexOf(c) is >= 0 and var glyph)
                Painter.I.Stretch(glyphs[glyph], at + new Vector2(CELL_MIDDLE, 0), Vector2.One, color, order, unlit: true);
            at.X += Pen(c);
        }
    }
}
