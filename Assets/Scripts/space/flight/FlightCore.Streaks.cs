namespace Tarnwel;

// Lines of rushing air, which show the speed where there is nothing to pass.
public sealed partial class FlightCore
{
    /// <summary>A line of rushing air. X and Y: world place of its front end.</summary>
    /// <param name="A">Opacity.</param>
    /// <param name="L">Layer in <see cref="RUSH"/>, or <see cref="PLAIN"/>.</param>
    /// <param name="Len">Length in pixels.</param>
    record struct Streak(float X, float Y, float Len, float A, int L);

    /// <summary>A layer of streaks, with its shortest and longest length and its least and greatest opacity.</summary>
    /// <param name="Dens">Streaks for each square pixel of view that goes by.</param>
    /// <param name="Mul">How much faster than the plain streaks the layer moves.</param>
    /// <param name="Cap">The most streaks that live at once.</param>
    readonly record struct Rush(float Dens, float LMin, float LMax, float AMin, float AMax, float Mul, int Cap);

    /// <summary>The air in one frame's view: the view's edges in the world, and how the streaks move through it.</summary>
    /// <param name="X">World x of the view's middle.</param>
    /// <param name="HalfW">Half the view's width.</param>
    /// <param name="Dir">1 when the streaks move up, −1 when down.</param>
    /// <param name="Speed">Pixels per second of the plain streaks.</param>
    readonly record struct Draught(float X, float HalfW, float Bottom, float Top, int Dir, float Speed);

    /// <summary>The fast layers: lines, longer and faster lines, and dust.</summary>
    static readonly Rush[] RUSH =
    [
        new(0.000148148f,  26,  60, 0.30f, 0.50f, 1.7f,  80),
        new(0.0000555556f, 60, 120, 0.40f, 0.62f, 2.6f,  30),
        new(0.000314815f,   2,   5, 0.50f, 0.85f, 2.1f, 160),
    ];

    /// <summary>Lengths and opacities of the plain streaks. They have no limit, and their number comes from PLAIN_RATE.</summary>
    static readonly Rush PLAIN_LOOK = new(Dens: 0, LMin: 8, LMax: 22, AMin: 0.12f, AMax: 0.30f, Mul: 1, Cap: 0);

    static readonly Color STREAK = new(0.86f, 0.90f, 0.96f);
    static readonly Color RUSH_LINE = new(0.784f, 0.863f, 1), RUSH_DUST = new(0.910f, 0.941f, 1);

    /// <summary>Layer of a plain streak, which belongs to no entry of RUSH.</summary>
    const int PLAIN = -1;

    const int SEED = 29;

    /// <summary>Altitudes in pixels above which the streaks show in full, and below which they don't show.</summary>
    const float STREAK_FULL = 1700, STREAK_GONE = 800;

    /// <summary>Seconds in which the streaks come or go when they are switched on or off.</summary>
    const float STREAK_OFF = 1.5f;

    /// <summary>Seconds in which a flight's first streaks come, once its streakDelay is over.</summary>
    const float RUSH_RAMP = 2;

    /// <summary>The share of the streaks that is left in space.</summary>
    const float RUSH_SPACE = 0.7f;

    /// <summary>Plain streaks per second in a flight at FULL_RATE or faster.</summary>
    const float PLAIN_RATE = 46;

    /// <summary>Pixels per second, up or down, from which all streaks appear.</summary>
    const float FULL_RATE = 500;

    /// <summary>How much faster than the flight the streaks move.</summary>
    const float PACE = 1.35f;

    /// <summary>Pixels beyond the view in which streaks begin and end.</summary>
    const float MARGIN = 60;

    /// <summary>The longest streak, in pixels, that counts as dust.</summary>
    const float DUST_LEN = 6;

    /// <summary>Seconds of movement by which a fast streak is drawn longer.</summary>
    const float RUSH_BLUR = 0.03f;

    /// <summary>Sorting order of the streaks.</summary>
    readonly int order;
    readonly Random rnd = new(SEED);
    readonly List<Streak> streaks = [];

    /// <summary>Streaks that aren't drawn themselves: the sun's shafts break on them.</summary>
    readonly List<Streak> shafts = [];

    /// <summary>Streaks of each layer that are due; the fraction waits for the next frame.</summary>
    readonly float[] rushAcc = new float[RUSH.Length];

    /// <summary>Like <see cref="rushAcc"/>, for the plain streaks and for those of the sun's shafts.</summary>
    float streakAcc, shaftAcc;

    /// <summary>Number of streaks in each layer.</summary>
    readonly int[] rushCount = new int[RUSH.Length];

    /// <summary>How far the streaks are switched on, 0 to 1.</summary>
    float streakOn;

    /// <summary>Seconds since the flight began.</summary>
    float rushAge;

    /// <summary>Seconds of the last frame in which the flight moved: plain streaks are longer by what they flew in it.</summary>
    float plainBlur;

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);

    /// <summary>Draws the streaks where they are. Called instead of <see cref="Streaks"/> in a pause.</summary>
    public void ShowStreaks() => Streaks(dt: 0, on: true);

    /// <summary>Moves and draws the streaks. Called once a frame while the flight moves.</summary>
    /// <param name="on">Whether new streaks appear; while it is false, those that are left fade.</param>
    public void Streaks(float dt, bool on)
    {
        if (Eye.Alive() is not { } eye || Painter.I is not { } painter) return;
        var (at, half) = (eye.Object.Position, eye.HalfHeight);
        var air = new Draught(at.X, half * eye.Aspect, at.Y - half, at.Y + half, Rate < 0 ? 1 : -1, Math.Abs(Rate) * PACE);
        rushAge += dt;
        if (dt > 0) plainBlur = dt;
        streakOn = Maths.Toward(streakOn, on ? 1 : 0, dt / STREAK_OFF);
        float fade = Between(STREAK_GONE, STREAK_FULL, Alt) * Ease.Smooth((rushAge - Cfg.streakDelay) / RUSH_RAMP);
        fade *= Ease.Smooth(streakOn);

        if (on) Spawn(air, dt * Math.Min(Math.Abs(Rate) / FULL_RATE, 1) * Math.Max(Density, RUSH_SPACE), fade);
        if (streakOn <= 0) ClearStreaks();
        ShaftStreaks(painter, air, dt);
        Painter.NoShafts = true;
        Move(painter, streaks, air, dt, fade);
        Painter.NoShafts = false;
    }

    /// <param name="amount">Seconds of this frame, less in slow flight and in thin air.</param>
    void Spawn(in Draught air, float amount, float fade)
    {
        for (streakAcc += PLAIN_RATE * amount * fade; streakAcc >= 1; streakAcc--) streaks.Add(Enter(air, PLAIN));
        for (shaftAcc += PLAIN_RATE * amount; shaftAcc >= 1; shaftAcc--) shafts.Add(Enter(air, PLAIN));
        for (int i = 0; i < RUSH.Length; i++)
        {
            var (layer, swept) = (RUSH[i], amount * fade * air.Speed * 2 * air.HalfW);
            for (rushAcc[i] += swept * layer.Dens * layer.Mul; rushAcc[i] >= 1; rushAcc[i]--)
            {
                if (rushCount[i] >= layer.Cap) continue;
                streaks.Add(Enter(air, i));
                rushCount[i]++;
            }
        }
    }

    /// <summary>Returns a new streak at the edge of the view from which the air comes.</summary>
    Streak Enter(in Draught air, int layer)
    {
        var look = layer == PLAIN ? PLAIN_LOOK : RUSH[layer];
        float x = air.X + Vary(-air.HalfW, air.HalfW), y = (air.Dir > 0 ? air.Bottom : air.Top) - air.Dir * Vary(0, MARGIN);
        return new(x, y, Vary(look.LMin, look.LMax), Vary(look.AMin, look.AMax), layer);
    }

    /// <summary>Moves the streaks that only break the sun's shafts.</summary>
    void ShaftStreaks(Painter painter, in Draught air, float dt)
    {
        Painter.ShaftOnly = true;
        Move(painter, shafts, air with { Speed = Math.Max(Cfg.shaftSpeed, 0.01f) * air.Speed }, dt, fade: 1);
        Painter.ShaftOnly = false;
    }

    void Move(Painter painter, List<Streak> all, in Draught air, float dt, float fade)
    {
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var s = all[i];
            bool plain = s.L == PLAIN;
            float speed = plain ? air.Speed : air.Speed * RUSH[s.L].Mul, length = s.Len + speed * (plain ? plainBlur : RUSH_BLUR);
            s.Y += air.Dir * speed * dt;
            all[i] = s;
            // A plain streak is gone once its front end has left the view, a fast one once its rear end has.
            float end = plain ? s.Y : s.Y - air.Dir * length;
            if (Math.Max(s.Y, end) >= air.Bottom - MARGIN && Math.Min(s.Y, end) <= air.Top + MARGIN)
            {
                Draw(painter, s, air.Dir, length, fade * s.A);
                continue;
            }
            all.RemoveAt(i);
            if (!plain) rushCount[s.L]--;
        }
    }

    void Draw(Painter painter, in Streak s, int dir, float length, float alpha)
    {
        float x = Maths.Round(s.X);
        if (s.L == PLAIN)
        {
            painter.Rect(new(x, dir > 0 ? s.Y - length : s.Y), new(1, length), STREAK.WithAlpha(alpha), order);
            return;
        }
        var color = (s.Len > DUST_LEN ? RUSH_LINE : RUSH_DUST).WithAlpha(alpha);
        painter.Stretch(ShuttlePlasma.FadeSprite(), new(x + 0.5f, s.Y - dir * length / 2), new(1, dir * length), color, order);
    }

    void ClearStreaks()
    {
        streaks.Clear();
        shafts.Clear();
        Array.Clear(rushCount);
    }
}
