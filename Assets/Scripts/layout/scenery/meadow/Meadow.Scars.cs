namespace Tarnwel;

// Creatures burn the grass that they walk through. It sickens, withers, sinks into ash, and comes back from the tree outward.
public sealed partial class Meadow
{
    /// <summary>What burning has left of the grass at a place.</summary>
    /// <param name="Age">Seconds since the grass caught fire.</param>
    /// <param name="Alive">The share of the grass that stood when it caught fire.</param>
    /// <param name="Grown">The share of the grass that has come up again, even if it is still rising.</param>
    /// <param name="GrownWas">The share of the grass that has fully risen again.</param>
    public readonly record struct Scar(float Age, float Alive, float Grown, float GrownWas)
    {
        /// <summary>False for grass that is whole.</summary>
        public bool On { get; } = true;
    }

    /// <summary>Seconds of burning and of withering.</summary>
    public const float BURN = 1.4f, WITHER = 1.3f;

    /// <summary>Seconds for which a new fire flares, dry grass glows, and ash fades.</summary>
    public const float FLASH = 0.12f, EMBER = 0.8f, ASH_FADE = 3;

    /// <summary>Maximum seconds after which a plant catches fire on ground that burns.</summary>
    public const float CATCH_SPREAD = 0.25f;

    /// <summary>Pixels of ground that burn and heal as one.</summary>
    const int SCAR_BIN = 4;

    /// <summary>
    /// TREAD: share of a creature's width that it burns to each side, but at least TREAD_LEAST and at most TREAD_MOST pixels.
    /// TREAD_HEIGHT: pixels from the ground up to which it burns anything.
    /// </summary>
    const float TREAD = 0.35f, TREAD_LEAST = 4, TREAD_MOST = 30, TREAD_HEIGHT = 3;

    /// <summary>Share of regrown grass up to which it dies without a flame.</summary>
    const float FUEL = 0.05f;

    /// <summary>Seconds that this meadow has lived; scars age by it.</summary>
    float clock;

    /// <summary>Where the first bin begins.</summary>
    float origin;

    /// <summary>For each bin: when it caught fire (minus infinity for never), and the share of grass that stood at that moment.</summary>
    float[] burnAt = [], alive = [];

    /// <summary>
    /// For each bin: pixels from the tree to the edge of the new grass there, and that edge with a lag. NaN until regrowth begins.
    /// </summary>
    float[] grow = [], growWas = [];

    /// <summary>True while some bin may be scarred.</summary>
    bool scarred;

    /// <summary>Seconds for which burnt grass looks sick, stands dry, and sinks away, and for which its ash then stays.</summary>
    public static float SickTime => Math.Max(Cfg.lawnSickTime, 0);
    public static float DryTime => Math.Max(Cfg.lawnDryTime, 0);
    public static float SinkTime => Math.Max(Cfg.lawnSinkTime, 0.1f);
    public static float AshTime => Math.Max(Cfg.lawnAshTime, 0);

    /// <summary>Seconds after it caught fire at which burnt grass has sunk away.</summary>
    public static float Dead => BURN + SickTime + WITHER + DryTime + SinkTime;

    public Scar ScarAt(float x)
    {
        int i = Bin(x);
        if (!InGrid(i) || Whole(i)) return default;
        // Width and was are for the whole meadow what grow and growWas are for a bin.
        return new(clock - burnAt[i], alive[i], Share(x, grow[i], Width), Share(x, growWas[i], was));
    }

    int Bin(float x) => Maths.FloorInt((x - origin) / SCAR_BIN);
    float Middle(int i) => origin + (i + 0.5f) * SCAR_BIN;
    bool InGrid(int i) => i >= 0 && i < burnAt.Length;
    bool Whole(int i) => InGrid(i) && float.IsNegativeInfinity(burnAt[i]);

    /// <summary>Pixels from the tree to a bin.</summary>
    float NearEdge(int i) => Math.Max(0, Math.Abs(Middle(i) - fromX) - SCAR_BIN / 2f);

    /// <summary>The share of a whole meadow's grass at x that a narrower one has.</summary>
    float Share(float x, float width, float whole)
    {
        if (float.IsNaN(width)) return 0;
        float all = Profile(x, whole);
        return all > 0 ? Maths.Clamp01(Profile(x, Math.Min(width, whole)) / all) : 0;
    }

    void Burn(World w, float dt)
    {
        clock += dt;
        if (!Prepare(w)) return;
        Ensure();
        foreach (var enemy in w.Enemies)
        {
            if (!Treads(enemy)) continue;
            float half = Math.Clamp(TREAD * enemy.Width, TREAD_LEAST, TREAD_MOST);
            for (int i = Bin(enemy.X - half), last = Bin(enemy.X + half); i <= last; i++) Touch(i);
        }
        if (scarred) Regrow(dt);
    }

    static bool Treads(Enemy e) =>
        e.Lives() && e.Object.ActiveInTree && !e.Flies && e.Targetable && !e.Riding.Lives() && Math.Abs(e.Pos.Y) <= TREAD_HEIGHT;

    /// <summary>Sets fire to a bin that a creature treads on, except outside the meadow and until its last fire's grass has sunk.</summary>
    void Touch(int i)
    {
        if (!InGrid(i) || clock - burnAt[i] < Dead || At(Middle(i)) <= 0) return;
        float share = Whole(i) ? 1 : Share(Middle(i), grow[i], Width);
        (grow[i], growWas[i], scarred) = (float.NaN, float.NaN, true);
        if (share > FUEL) (burnAt[i], alive[i]) = (clock, share);
        // Hardly any grass has come back there. It dies without a flame, as if it had burnt so long ago that it has sunk away.
        else burnAt[i] = clock - Dead - CATCH_SPREAD;
    }

    void Regrow(float dt)
    {
        int tree = Math.Clamp(Bin(fromX), 0, burnAt.Length - 1);
        scarred = false;
        RegrowFrom(tree - 1, way: -1, dt);
        RegrowFrom(tree, way: 1, dt);
    }

    /// <summary>Lets grass come back from the tree outward. No bin gets ahead of its neighbour towards the tree.</summary>
    void RegrowFrom(int first, int way, float dt)
    {
        float step = PerSecond(Cfg.lawnPerSol) * dt, lag = Ease.Approach(dt / SproutTime), bare = Dead + AshTime;
        // Pixels from the tree up to which the next bin's grass may have come back: as far as this bin's, or any if this one is
        // whole.
        float limit = float.PositiveInfinity;
        for (int i = first; InGrid(i); i += way)
        {
            if (Whole(i))
            {
                limit = float.PositiveInfinity;
                continue;
            }
            scarred = true;
            bool waits = clock - burnAt[i] < bare || float.IsNaN(grow[i]) && limit < NearEdge(i);
            limit = waits ? float.NegativeInfinity : Sprout(i, limit, step, lag);
        }
    }

    /// <summary>Lets a bin's grass come back a little; returns how far the next bin may get.</summary>
    float Sprout(int i, float limit, float step, float lag)
    {
        if (float.IsNaN(grow[i])) grow[i] = growWas[i] = NearEdge(i);
        grow[i] = Math.Max(grow[i], Math.Min(limit, grow[i] + step));
        growWas[i] += lag * (grow[i] - growWas[i]);
        if (grow[i] < Width || growWas[i] < was - LEAST) return grow[i];
        (burnAt[i], grow[i], growWas[i]) = (float.NegativeInfinity, float.NaN, float.NaN);
        return float.PositiveInfinity;
    }
}
