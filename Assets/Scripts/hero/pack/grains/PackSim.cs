namespace Tarnwel;

/// <summary>
/// How the grains in a backpack fall and settle: small bodies in a cavity, moved in fixed steps, asleep once they lie
/// still. Pixels, from the cavity's lower left corner.
/// </summary>
public sealed partial class PackSim
{
    /// <summary>Side of a grain in pixels.</summary>
    public const int GRAIN = 2;
    const float HALF = 1;

    /// <summary>Seconds of a step, for grains that don't turn and for those that do.</summary>
    const float STEP_PIXEL = 1 / 240f, STEP_FREE = 1 / 480f;

    /// <summary>Longest frame in seconds; longer ones slow the grains down.</summary>
    const float MAX_FRAME = 1 / 15f;

    /// <summary>Most pixels and radians per second.</summary>
    const float MAX_SPEED = 220, MAX_SPIN = 20;

    /// <summary>Pixels and radians up to which a grain counts as lying still.</summary>
    const float SLEEP_MOVE = 0.25f, SLEEP_TURN = 0.06f;

    /// <summary>Seconds of lying still after which the grains sleep.</summary>
    const float SLEEP_TIME = 0.3f;

    /// <summary>Pixels per second below which the grains don't feel a kick.</summary>
    const float WAKE_KICK = 1.5f;

    /// <summary>Friction of a sliding contact, as a share of that of one at rest.</summary>
    const float KINETIC = 0.8f;

    /// <summary>Pixels per second below which a contact doesn't bounce.</summary>
    const float BOUNCE_FROM = 12;

    /// <summary>
    /// True while energy and parts have separate layers: they don't collide, and the energy is drawn over the parts. Only the
    /// pack stand turns it off.
    /// </summary>
    [Party]
    public static bool Separate = true;

    /// <summary>The cavity's size, half the throat's width, and the middles of throat and nozzle.</summary>
    public readonly float W, H, InletHalf, ThroatX, NozzleX;

    /// <summary>Grams of energy, and the parts among them, in the order in which they came.</summary>
    public readonly List<Grain> Grains = [], Parts = [];

    readonly Random dice;

    /// <summary>round: radius of a grain's corners. core: half the side of the square between them. Both add up to 1.</summary>
    float round = 0.5f, core = 0.5f;

    /// <summary>carry: seconds that the steps are behind. still: seconds for which all has lain still.</summary>
    float carry, still;
    int nextId;
    Tuning tune;

    public PackSim(PackShape shape, int seed)
    {
        (W, H, ThroatX, NozzleX) = (shape.Width, shape.Height, shape.ThroatX, shape.NozzleX);
        InletHalf = HalfThroat(shape);
        dice = new(seed);
        cols = Maths.CeilInt(W / CELL) + 2;
        rows = Maths.CeilInt(H / CELL) + 2;
        head = new int[cols * rows];
        BakeField(shape.Contour());
    }

    /// <summary>Number of grams of energy; parts don't count.</summary>
    public int Count => Grains.Count;
    public bool Asleep { get; private set; }

    /// <summary>True while the settings let grains turn (<see cref="Tuning"/>), even if none does at the moment.</summary>
    public bool Free { get; private set; }

    public void Wake()
    {
        Asleep = false;
        still = 0;
    }

    /// <summary>Changes the speed of all grains and parts, unless the kick is too light.</summary>
    public void Kick(Vector2 dv)
    {
        if (dv.LengthSquared() < WAKE_KICK * WAKE_KICK) return;
        Wake();
        foreach (var g in Grains) g.V += dv;
        foreach (var g in Parts) g.V += dv;
    }

    /// <summary>Moves grains and parts on by the time of one frame.</summary>
    public void Step(float dt, Tuning tuning)
    {
        tune = tuning;
        if (tuning.Free != Free) ToggleFree();
        round = Free ? 0 : Math.Clamp(tuning.Round, 0.5f, 1);
        core = 1 - round;
        foreach (var g in Grains) g.Age += dt;
        Watch(dt);
        if (Asleep || Grains.Count + Parts.Count == 0)
        {
            carry = 0;
            return;
        }
        float h = Free ? STEP_FREE : STEP_PIXEL;
        carry = Math.Min(carry + dt, MAX_FRAME);
        while (carry >= h)
        {
            if (Free) FreeSubstep(h);
            else PixelSubstep(h);
            carry -= h;
            if (!Settle(h)) continue;
            carry = 0;
            break;
        }
        Measure();
    }

    void ToggleFree()
    {
        Free = !Free;
        foreach (var g in Grains)
        {
            g.A = g.W = g.APrev = 0;
            g.DrawX = g.DrawY = Grain.NOWHERE;
        }
        Wake();
    }

    /// <summary>Lets all fall asleep after a while in which none has strayed from its place; returns true when they do.</summary>
    bool Settle(float h)
    {
        if (Strayed())
        {
            still = 0;
            foreach (var g in Grains) (g.Rest, g.RestA) = (g.P, g.A);
            foreach (var g in Parts) g.Rest = g.P;
            return false;
        }
        still += h;
        if (still < SLEEP_TIME) return false;
        Asleep = true;
        foreach (var g in Grains) g.Stop();
        foreach (var g in Parts) g.Stop();
        return true;
    }

    bool Strayed()
    {
        const float FAR = SLEEP_MOVE * SLEEP_MOVE;
        foreach (var g in Grains)
            if ((g.P - g.Rest).LengthSquared() > FAR || Math.Abs(g.A - g.RestA) > SLEEP_TURN) return true;
        foreach (var g in Parts)
            if ((g.P - g.Rest).LengthSquared() > FAR) return true;
        return false;
    }
}
