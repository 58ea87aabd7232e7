namespace Tarnwel;

// Pieces of the hull and what was inside it: they spin, burn, bounce on the deck and fade.
public sealed partial class RocketWreck
{
    /// <summary>Pixels per second squared by which pieces fall.</summary>
    const float GRAV = 120;

    /// <summary>How quickly the air slows a piece: after t seconds, e to the power of −DRAG · t is left of its speed.</summary>
    const float DRAG = 0.25f;

    /// <summary>Shares of its speed, upwards and sideways, that a piece keeps when it bounces.</summary>
    const float BOUNCE = 0.38f, RUB = 0.72f;

    /// <summary>Shortest and longest life in seconds of a piece of the hull, unless it is a whole tier.</summary>
    const float LIFE0 = 3.2f, LIFE1 = 4.8f;

    /// <summary>Seconds in which a piece fades at the end of its life, and in which it chars at the beginning.</summary>
    const float FADE = 0.6f, CHAR_TIME = 0.5f;

    /// <summary>Seconds for which nothing else clatters after a piece has.</summary>
    const float CLATTER_GAP = 0.12f;

    /// <summary>Pixels per second: a faster landing strikes sparks, and a slower rebound ends on the deck.</summary>
    const float KNOCK_V = 50, REST_V = 15;

    /// <summary>Particles per second: flames and smoke of a burning piece, and smoke of a smouldering one.</summary>
    const float FIRE_RATE = 34, SMOKE_RATE = 9, SMOLDER_RATE = 5;

    /// <summary>Pixels from the burst beyond which pieces are removed.</summary>
    const float GONE_R = 1300;

    /// <summary>Height of a lying piece's middle above the deck, as a share of its radius.</summary>
    const float LIES_AT = 0.55f;

    /// <summary>Maximum number of pieces at a time.</summary>
    const int MOST_BITS = 400;

    /// <summary>Number of sparks that a hard landing strikes.</summary>
    const int KNOCK_SPARKS = 5;

    /// <summary>Number of kinds of inner parts in their sheet.</summary>
    const int INNARD_KINDS = 16;

    /// <summary>Places of some of these kinds in the sheet.</summary>
    const int CABLE_KIND = 3, BOARD_KIND = 4, PLATE_KIND = 8, NOZZLE_KIND = 12, CONNECTOR_KIND = 14;

    /// <summary>The kinds that fly out of an opening seam.</summary>
    static readonly int[] SEAM_KINDS = [CABLE_KIND, BOARD_KIND, PLATE_KIND, CONNECTOR_KIND];
    static readonly Color CHAR = new(0.6f, 0.54f, 0.53f), METAL_SPARK = new(1, 0.95f, 0.82f);

    sealed class Bit
    {
        public SpriteRenderer Sr;

        /// <summary>Pictures of the piece at each of the angles, from index Frame0 on.</summary>
        public Sprite[] Frames;
        public int Frame0;
        public Vector2 Pos, Vel;

        /// <summary>The piece's angle in radians, and its change per second.</summary>
        public float Ang, Spin;

        /// <summary>Half the piece's size in pixels.</summary>
        public float Radius;

        /// <summary>Seconds since the piece was thrown, and at which it is gone.</summary>
        public float Age, Life;

        /// <summary>Seconds for which the piece burns, and for which it then smoulders.</summary>
        public float Burn, Smolder;

        /// <summary>How much the piece chars, 0 to 1.</summary>
        public float Char;

        /// <summary>Flames and puffs of smoke that are due; fractions wait for the next frame.</summary>
        public float FireAcc, SmokeAcc;

        /// <summary>The whole tier of the hull that this piece is; null for a smaller piece.</summary>
        public Chunk Big;

        /// <summary>Second after the burst at which a whole tier blows up.</summary>
        public float BlowAt;

        public bool Alive => Sr != null;
    }

    readonly Sprite[] innards = Tex.Frames("rocket_innards");
    readonly List<Bit> bits = [];

    /// <summary>Renderers that no piece uses now.</summary>
    readonly Stack<SpriteRenderer> pool = new();

    /// <summary>Number of renderers made so far.</summary>
    int renderers;

    /// <summary>Seconds until a piece or a grain may clatter again.</summary>
    float clatterT;

    static int AnyKind => SharedRandom.Range(0, INNARD_KINDS);

    SpriteRenderer MakeRenderer()
    {
        renderers++;
        var made = root.AddSprite("bit", World.LitMaterial, order + O_BITS, shown: false);
        made.Object.Layer = root.Layer;
        return made;
    }

    /// <summary>Throws a piece of the hull; returns null if there are too many.</summary>
    Bit Spawn(Chunk chunk, Vector2 at, Vector2 vel, float spin, bool burn) => Throw(new()
    {
        Frames = chunk.Frames, Pos = at, Vel = vel, Spin = SharedRandom.Side * Vary(0.7f, 1.3f) * spin,
        Radius = Math.Max(chunk.W, chunk.H) / 2f, Life = Vary(LIFE0, LIFE1), Burn = burn ? Vary(0.6f, 2) : 0,
        Smolder = Vary(1, 2.5f), Char = Vary(0.3f, 1),
    });

    /// <summary>Throws one of the rocket's inner parts.</summary>
    void Innard(int kind, Vector2 at, Vector2 vel, float life, bool burn)
    {
        if (innards.Length < INNARD_KINDS * ANGLES) return;
        Throw(new()
        {
            Frames = innards, Frame0 = kind * ANGLES, Pos = at, Vel = vel, Life = life, Ang = Vary(0, MathF.Tau),
            Spin = SharedRandom.Side * Vary(6, 18), Radius = 4, Burn = burn ? Vary(0.4f, 1.4f) : 0, Smolder = Vary(0.5f, 1.5f),
        });
    }

    Bit Throw(Bit bit)
    {
        if (pool.Count == 0 && renderers >= MOST_BITS) return null;
        bit.Sr = pool.Count > 0 ? pool.Pop() : MakeRenderer();
        bit.Sr.Enabled = true;
        bits.Add(bit);
        Place(bit);
        return bit;
    }

    void Kill(Bit bit)
    {
        if (!bit.Alive) return;
        bit.Sr.Enabled = false;
        pool.Push(bit.Sr);
        bit.Sr = null;
    }

    /// <summary>Returns a random piece that burns; null if none does.</summary>
    Bit PickBurning() =>
        bits.FindAll(static bit => bit.Alive && bit.Age < bit.Burn) is [_, ..] burning ? SharedRandom.Pick(burning) : null;

    /// <summary>Returns the height of the pad or the deck at x; −∞ beside the platform.</summary>
    float Floor(float x)
    {
        if (x < deckL || x > deckR) return float.NegativeInfinity;
        return Math.Abs(x - padX) <= OrbitalPlatform.PAD_HALF ? padTop : padTop - OrbitalPlatform.PAD_RISE;
    }

    bool FarGone(Vector2 at) => Vector2.DistanceSquared(at, center) > GONE_R * GONE_R;

    void Move(Bit bit, float dt)
    {
        bit.Age += dt;
        if (bit.Age >= bit.Life || FarGone(bit.Pos))
        {
            Kill(bit);
            return;
        }
        float wasY = bit.Pos.Y;
        bit.Vel = (bit.Vel - new Vector2(0, GRAV * dt)) * Maths.Exp(-DRAG * dt);
        bit.Pos += bit.Vel * dt;
        bit.Ang += bit.Spin * dt;

        // A piece that drifts in under the deck from the side must not jump on top of it.
        float floor = Floor(bit.Pos.X);
        bool above = wasY >= floor - OrbitalPlatform.PAD_RISE;
        if (above && bit.Vel.Y < 0 && bit.Pos.Y - LIES_AT * bit.Radius < floor) Bounce(bit, floor, dt);
        Fume(bit, dt);
        Place(bit);
    }

    void Bounce(Bit bit, float floor, float dt)
    {
        if (bit.Vel.Y < -KNOCK_V)
        {
            for (int i = 0; i < KNOCK_SPARKS; i++)
                Motes.Emit(new(bit.Pos.X, floor + 1), new(Vary(-90, 90), Vary(20, 80)), life: Vary(0.15f, 0.4f), METAL_SPARK,
                    size: Vary(1.5f, 2.5f), Motes.Look.Fire, accel: new(0, -200), drag: 1.2f, order: order + O_BURNING);
            Clatter(bit.Pos.X, floor, CLATTER_GAP);
        }
        (bit.Pos.Y, bit.Vel) = (floor + LIES_AT * bit.Radius, bit.Vel * new Vector2(RUB, -BOUNCE));
        if (bit.Vel.Y >= REST_V) bit.Spin = bit.Spin / 2 + Vary(-3, 3);
        else (bit.Vel.Y, bit.Spin) = (0, bit.Spin * Maths.Exp(-3 * dt));
    }

    void Clatter(float x, float y, float gap)
    {
        if (clatterT > 0) return;
        clatterT = gap;
        Sfx.At("rocket_debris_deck", x, y);
    }

    /// <summary>Lets flames and smoke come out of a piece.</summary>
    void Fume(Bit bit, float dt)
    {
        bool burns = bit.Age < bit.Burn;
        if (burns) bit.FireAcc += FIRE_RATE * dt;
        if (bit.Age < bit.Burn + bit.Smolder) bit.SmokeAcc += (burns ? SMOKE_RATE : SMOLDER_RATE) * dt;
        for (; bit.FireAcc >= 1; bit.FireAcc--)
            Fire(bit.Pos + SharedRandom.InCircle * 0.35f * bit.Radius, SharedRandom.InCircle * 12 - 0.1f * bit.Vel,
                life: Vary(0.22f, 0.45f), heat: Vary(0.55f, 0.85f), size: Vary(2, 3.2f), drag: 2, O_BURNING);
        for (; bit.SmokeAcc >= 1; bit.SmokeAcc--)
            Motes.Emit(bit.Pos, SharedRandom.InCircle * 8 - 0.05f * bit.Vel, life: Vary(0.9f, 1.7f), SMOKE.WithAlpha(0.55f),
                size: Vary(2.5f, 4), Motes.Look.Puff, drag: 1.2f, grow: 1.8f, order: order + O_TRAIL);
    }

    static void Place(Bit bit)
    {
        bit.Sr.Sprite = bit.Frames[bit.Frame0 + (Maths.RoundInt(bit.Ang / MathF.Tau * ANGLES) & (ANGLES - 1))];
        bit.Sr.Object.Position = bit.Pos;
        var tint = Color.Lerp(Color.White, CHAR, bit.Char * Maths.Clamp01(bit.Age / CHAR_TIME));
        bit.Sr.Color = tint.WithAlpha(Maths.Clamp01((bit.Life - bit.Age) / FADE));
    }
}
