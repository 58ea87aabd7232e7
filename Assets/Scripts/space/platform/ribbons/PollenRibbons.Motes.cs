namespace Tarnwel;

// The motes: where each rests, how a rocket pushes it aside, and the spring that brings it back.
public sealed partial class PollenRibbons
{
    /// <summary>Motes of a ribbon at density 1, and at most.</summary>
    const int PER = 4600, PER_MAX = 9200;

    /// <summary>Maximum number of motes of all ribbons together.</summary>
    const int SLOTS = COUNT * PER_MAX;

    /// <summary>Pixels after which the pattern of motes repeats.</summary>
    const float TILE = 1024;

    /// <summary>The spring that brings a pushed mote back: its stiffness, and its damping as a share of the critical one.</summary>
    const float SPRING = 18, DAMP = 0.32f;

    /// <summary>Seconds of the spring's time step.</summary>
    const float SPRING_STEP = 1f / 60;

    /// <summary>Pixels from its place beyond which a pushed mote is put back at once.</summary>
    const float SPRING_LOST = 2000;

    /// <summary>Maximum number of steps of the spring in a frame.</summary>
    const int SPRING_STEPS = 8;

    /// <summary>Seconds for which one in <see cref="HIDDEN_ONE_IN"/> of the pushed motes vanishes.</summary>
    const float BACK = 2.5f;
    const int HIDDEN_ONE_IN = 7;

    /// <summary>Pixels on either side of a rocket's axis within which it pushes motes.</summary>
    const float PUSH_REACH = 70;

    /// <summary>The bulge of the ribbon that holds a rocket: half its width, and its height over the nose, in pixels.</summary>
    const float BULGE_HALF = 80, BULGE_OVER = 6;

    /// <summary>Pixels that a pushed mote lands off the hull, for each unit of its jitter.</summary>
    const float SCATTER = 40;

    /// <summary>A mote's fixed values. Speeds and SinkPhase are on the motes' clock, mt; the twinkling is in seconds, t.</summary>
    /// <param name="Start">Pixels from the start of the repeating pattern.</param>
    /// <param name="Across">Place across its strand, usually from −1 to 1.</param>
    /// <param name="Speed">Pixels along the ribbon per second.</param>
    /// <param name="Sinks">Whether the mote sinks out of the ribbon, again and again.</param>
    /// <param name="SinkSpeed">Pixels per second at which it then sinks; <paramref name="SinkPhase"/> is the phase of that.</param>
    /// <param name="Tone">Number of its colour. A burning mote also rises by it, so that they don't all rise alike.</param>
    /// <param name="TwinkleRate">Twinkles per second, 0 for none; <paramref name="TwinklePhase"/> is the phase of that.</param>
    /// <param name="Jitter">Seconds by which it catches fire late. A rocket also scatters it by this.</param>
    readonly record struct Grain(
        float Start, float Across, float Speed, bool Sinks, float SinkSpeed, float SinkPhase, byte Tone, bool Big,
        float TwinkleRate, float TwinklePhase, float Jitter);

    /// <summary>All motes. A background task that begins with the first ribbons makes them, and drawing waits for it.</summary>
    [Lasting(Because.CACHE)] static Task<Grain[]> grains;

    /// <summary>For each mote: pixels by which a rocket has pushed it from its place, and its speed on the way back.</summary>
    readonly float[] dx = new float[SLOTS], dy = new float[SLOTS], vx = new float[SLOTS], vy = new float[SLOTS];

    /// <summary>For each mote the seconds on clock t until which it is hidden; −1 while it is shown.</summary>
    readonly float[] back = new float[SLOTS];

    RocketBody rocket;

    /// <summary>The ribbon that holds the rocket's nose, or −1.</summary>
    int stuckK = -1;

    /// <summary>Sets the rocket that pushes the pollen aside; null for none.</summary>
    public void Pass(RocketBody body) => rocket = body;

    /// <summary>Makes ribbon k hold the rocket's nose.</summary>
    public void Hold(int k) => stuckK = k;

    static Grain[] Sow(Random chance)
    {
        float Between(float from, float to) => from + (to - from) * chance.NextSingle();
        bool Odds(float odds) => chance.NextSingle() < odds;
        float Bell() => Maths.Sqrt(-2 * Maths.Log(1 - Between(0, 1))) * Maths.Cos(Between(0, 2 * Maths.PI));

        var all = new Grain[SLOTS];
        for (int i = 0; i < SLOTS; i++)
            all[i] = new(
                Start: Between(0, TILE), Across: Odds(0.9f) ? Between(-1, 1) : 1.2f * Bell(),
                Speed: Between(5, 12) * (i / PER_MAX % 2 == 1 ? -1 : 1), Sinks: Odds(0.02f),
                SinkSpeed: Between(3, 8), SinkPhase: Between(0, 5),
                Tone: (byte)chance.Next(MonsterPollen.Tones), Big: Odds(0.15f), TwinkleRate: Odds(0.3f) ? Between(1.5f, 4) : 0,
                TwinklePhase: Between(0, 10), Jitter: Between(0, 0.06f));
        return all;
    }

    /// <summary>Moves the pushed motes back towards their places, and shows the hidden ones again when it is time.</summary>
    /// <param name="active">Number of motes that each ribbon has now.</param>
    void SwingBack(int active, float dt)
    {
        int steps = Math.Clamp(Maths.CeilInt(dt / SPRING_STEP), 1, SPRING_STEPS);
        float h = dt / steps, damping = 2 * DAMP * Maths.Sqrt(SPRING);
        for (int k = 0; k < COUNT; k++)
            for (int i = k * PER_MAX; i < k * PER_MAX + active; i++)
            {
                if (back[i] >= 0 && back[i] <= t) back[i] = -1;
                if (dx[i] == 0 && dy[i] == 0 && vx[i] == 0 && vy[i] == 0) continue;
                for (int step = 0; step < steps; step++)
                {
                    vx[i] -= h * (SPRING * dx[i] + damping * vx[i]);
                    vy[i] -= h * (SPRING * dy[i] + damping * vy[i]);
                    dx[i] += h * vx[i];
                    dy[i] += h * vy[i];
                }

                // The comparisons are negated so that NaN counts as lost, too.
                bool lost = !(Math.Abs(dx[i]) <= SPRING_LOST && Math.Abs(dy[i]) <= SPRING_LOST);
                bool rests = Math.Abs(dx[i]) + Math.Abs(dy[i]) + Math.Abs(vx[i]) + Math.Abs(vy[i]) < 1e-3f;
                if (lost || rests) dx[i] = dy[i] = vx[i] = vy[i] = 0;
            }
    }

    /// <summary>Moves a mote that is drawn at <paramref name="at"/> out of the rocket's way.</summary>
    /// <param name="underside">Height of its ribbon's underside at the place where it rests.</param>
    void Push(int i, float restX, float underside, ref Vector2 at)
    {
        float aside = at.X - rocket.X;
        if (Math.Abs(aside) > PUSH_REACH) return;
        if (i / PER_MAX == stuckK)
        {
            float lift = Math.Max(0, rocket.Y + RocketShape.H + BULGE_OVER - underside)
                * Ease.Smooth(1 - Math.Abs(restX - rocket.X) / BULGE_HALF);
            if (dy[i] < lift) (at.Y, dy[i], vy[i]) = (at.Y + lift - dy[i], lift, Math.Max(vy[i], 0));
        }

        int row = Maths.FloorInt(at.Y - rocket.Y);
        if (row is < 0 or >= RocketShape.H) return;
        float half = RocketShape.Half(row) + 1;
        if (Math.Abs(aside) >= half) return;
        float outside = rocket.X + Maths.Side(aside) * (half + SCATTER * grains.Result[i].Jitter);
        (dx[i], vx[i], vy[i], at.X) = (dx[i] + outside - at.X, 0, 0, outside);
        if ((Maths.FloorInt(10 * t) + i) % HIDDEN_ONE_IN == 0) back[i] = t + BACK;
    }
}
