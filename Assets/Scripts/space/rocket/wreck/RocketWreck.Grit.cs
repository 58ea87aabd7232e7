namespace Tarnwel;

// Grains of metal, which scatter over the deck and lie there twinkling.
public sealed partial class RocketWreck
{
    /// <summary>Maximum number of grains at a time.</summary>
    const int GRIT_MAX = 400;

    /// <summary>Minimum and maximum speed of a new grain, in pixels per second.</summary>
    const float GRIT_V0 = 150, GRIT_V1 = 440;

    /// <summary>Pixels per second: a faster landing is heard, and a slower rebound ends on the deck.</summary>
    const float GRIT_KNOCK_V = 45, GRIT_REST_V = 12;

    /// <summary>Seconds of a grain: its shortest and its longest life, and its fading.</summary>
    const float GRIT_LIFE0 = 6, GRIT_LIFE1 = 8.5f, GRIT_FADE = 0.8f;

    /// <summary>Seconds for which nothing else clatters after a grain has.</summary>
    const float GRIT_CLATTER_GAP = 0.15f;

    /// <summary>Shares of its speed, upwards and sideways, that a grain keeps when it bounces.</summary>
    const float GRIT_BOUNCE = 0.35f, GRIT_RUB = 0.6f;

    /// <summary>Chance that a hard landing is heard.</summary>
    const float GRIT_KNOCK_P = 0.6f;

    /// <summary>A grain of metal.</summary>
    struct Grit
    {
        public Vector2 Pos, Vel;

        /// <summary>Seconds that are left to the grain.</summary>
        public float Life;

        /// <summary>Twinkles per second; 0 for a grain that shines evenly.</summary>
        public float Glint;

        /// <summary>Width and height in pixels.</summary>
        public int Size;
        public Color Col;
    }

    /// <summary>All grains. New ones take the place of the oldest.</summary>
    readonly Grit[] grit = new Grit[GRIT_MAX];

    /// <summary>Number of grains thrown so far.</summary>
    int gritNext;

    /// <summary>Throws n grains in all directions.</summary>
    void Grits(Vector2 at, int n)
    {
        for (; n > 0; n--)
            grit[gritNext++ % GRIT_MAX] = new()
            {
                Pos = at + SharedRandom.InCircle * 16, Vel = SharedRandom.OnCircle * Vary(GRIT_V0, GRIT_V1),
                Life = Vary(GRIT_LIFE0, GRIT_LIFE1), Size = SharedRandom.Chance(0.7f) ? 1 : 2,
                Glint = SharedRandom.Chance(0.3f) ? Vary(6, 11) : 0, Col = SharedRandom.Pick(SHARD_COLS),
            };
    }

    /// <summary>Moves and draws the grains; returns true while any is left.</summary>
    bool GritTick(float dt)
    {
        bool any = false;
        for (int i = 0; i < GRIT_MAX; i++)
        {
            ref var grain = ref grit[i];
            grain.Life = FarGone(grain.Pos) ? 0 : grain.Life - dt;
            if (grain.Life <= 0) continue;
            any = true;
            Roll(ref grain, dt);
            float twinkle = grain.Glint > 0 ? 0.55f + 0.45f * Maths.Sin(MathF.Tau * (0.37f * i + t * grain.Glint)) : 1;
            Painter.I?.Rect(grain.Pos - new Vector2(grain.Size / 2f, 0), new(grain.Size),
                grain.Col.WithAlpha(Maths.Clamp01(grain.Life / GRIT_FADE) * twinkle), order + O_SHARDS);
        }
        return any;
    }

    /// <summary>Moves a grain, and lets it bounce on the deck.</summary>
    void Roll(ref Grit grain, float dt)
    {
        float wasY = grain.Pos.Y;
        grain.Vel.Y -= GRAV * dt;
        grain.Pos += grain.Vel * dt;
        // A grain that flies in under the deck from the side must not jump on top of it.
        float floor = Floor(grain.Pos.X);
        if (grain.Vel.Y >= 0 || grain.Pos.Y >= floor || wasY < floor - OrbitalPlatform.PAD_RISE) return;
        if (grain.Vel.Y < -GRIT_KNOCK_V && SharedRandom.Chance(GRIT_KNOCK_P)) Clatter(grain.Pos.X, floor, GRIT_CLATTER_GAP);
        grain.Pos.Y = floor;
        grain.Vel *= new Vector2(GRIT_RUB, -GRIT_BOUNCE);
        if (grain.Vel.Y < GRIT_REST_V) grain.Vel.Y = 0;
    }

    /// <summary>Lets one grain that lies on the deck hop up again, for a late knock as it lands.</summary>
    void HopAgain()
    {
        for (int n = 0, first = SharedRandom.Range(0, GRIT_MAX); n < GRIT_MAX; n++)
        {
            ref var grain = ref grit[(first + n) % GRIT_MAX];
            if (grain.Life <= 0 || grain.Vel.Y != 0) continue;
            (grain.Vel, grain.Life) = (new(Vary(-30, 30), Vary(60, 85)), Math.Max(grain.Life, 1.5f));
            return;
        }
    }
}
