namespace Tarnwel;

// The lids open in three movements: the top tier slides on the middle one, both on the bottom one, and all on the tracks.
public partial class TitanHatch
{
    const int TIERS = 3, LAST = TIERS - 1;

    /// <summary>
    /// For each tier from the bottom, in pixels: width and height of a lid, height of its lower edge, which adds up all tiers
    /// below, and how far it slides on the tier below, or on the tracks.
    /// </summary>
    static readonly float[] TIER_W = [84, 60, 32], TIER_H = [16, 12, 9], BASE = [0, 16, 28], TRAVEL = [OPEN_HALF, 22, 26];

    /// <summary>
    /// For each of the three movements: its seconds when opening and when closing, and the shaking of the view while lids scrape
    /// and when they stop.
    /// </summary>
    static readonly float[] STAGE_T = [1.8f, 2.4f, 3.6f], CLOSE_STAGE_T = [0.8f, 1, 1.4f],
        STAGE_TREMOR = [0.35f, 0.6f, 0.95f], STAGE_SHAKE = [1.5f, 3, 6];

    static readonly string[] OPEN_SOUNDS = ["titan_hatch_open_1", "titan_hatch_open_2", "titan_hatch_open_3"],
        CLOSE_SOUNDS = ["titan_hatch_close_1", "titan_hatch_close_2", "titan_hatch_close_3"];

    /// <summary>Pixels by which a lid's picture is wider than TIER_W, on its outer side.</summary>
    const float EXT = 10;

    /// <summary>Pixels by which a lid bounces off its stop, and the seconds that this takes.</summary>
    const float LID_BOUNCE = 2, LID_BOUNCE_T = 0.3f;

    /// <summary>Seconds between two movements: when opening, after the bounce; and when closing.</summary>
    const float STAGE_GAP = 0.7f, CLOSE_GAP = 0.15f;

    readonly SpriteRenderer[,] tiers = new SpriteRenderer[TIERS, 2];

    /// <summary>How far each movement has opened its lids, 0 to 1. Movement k slides tier LAST − k and all that lies on it.</summary>
    readonly float[] stage = new float[TIERS];

    /// <summary>For each movement: whether its sound has been played in this phase.</summary>
    readonly bool[] voiced = new bool[TIERS];

    /// <summary>For each movement: whether its lids have reached their outer stop and haven't been shut since.</summary>
    readonly bool[] landed = new bool[TIERS];

    void OpenLids(float dt)
    {
        // Seconds since movement k began.
        float since = t;
        for (int k = 0; k < TIERS && since >= 0; k++)
        {
            stage[k] = Lid(since / STAGE_T[k], STAGE_T[k], TRAVEL[LAST - k]);
            Voice(k, OPEN_SOUNDS);
            if (since < STAGE_T[k]) Scrape(k, dt);
            else if (!landed[k]) Land(k);
            since -= STAGE_T[k] + LID_BOUNCE_T + (k < LAST ? STAGE_GAP : 0);
        }
        SetLids();
        if (since >= 0) Go(Empty || HoldTitan ? Phase.Up : Phase.Rising);
    }

    void CloseLids(float dt)
    {
        // Seconds since movement k began.
        float since = t;
        for (int k = LAST; k >= 0 && since >= 0; k--)
        {
            stage[k] = 1 - Ease.Smoother(since / CLOSE_STAGE_T[k]);
            Voice(k, CLOSE_SOUNDS);
            if (since < CLOSE_STAGE_T[k]) Scrape(k, dt);
            else if (landed[k]) Shut(k);
            since -= CLOSE_STAGE_T[k] + (k > 0 ? CLOSE_GAP : 0);
        }
        SetLids();
        if (since < 0) return;
        Shake(1.2f, 0.15f);
        Go(Phase.Closed);
        if (again) Go(Phase.Opening);
        again = false;
    }

    void Voice(int k, string[] sounds)
    {
        if (!voiced[k]) Sfx.At(sounds[k], X);
        voiced[k] = true;
    }

    /// <summary>Called when the lids of movement k reach their outer stop.</summary>
    void Land(int k)
    {
        landed[k] = true;
        Shake(STAGE_SHAKE[k], 0.35f + 0.15f * k);
        Dust(LAST - k, power: k + 1);
        if (k == LAST) Exhale();
    }

    /// <summary>Called when the lids of movement k are back.</summary>
    void Shut(int k)
    {
        landed[k] = false;
        Shake(STAGE_SHAKE[k] * 0.4f, 0.2f);
        Dust(LAST - k, power: 0.5f);
    }

    /// <summary>Returns how far open a lid is at a share of its time; beyond 1 it bounces.</summary>
    static float Lid(float u, float time, float travel)
    {
        if (u <= 1) return Ease.Smoother(u);
        float v = (u - 1) * time / LID_BOUNCE_T;
        return v >= 1 ? 1 : 1 - (1 - v) * LID_BOUNCE / travel * Maths.Sin(v * Maths.PI);
    }

    /// <summary>Returns the pixels from the middle to the inner edges of a tier's lids.</summary>
    float Gap(int tier)
    {
        float gap = 0;
        for (int below = 0; below <= tier; below++) gap += stage[LAST - below] * TRAVEL[below];
        return Maths.Round(gap);
    }

    void SetLids()
    {
        for (int tier = 0; tier < TIERS; tier++)
        {
            float middle = Gap(tier) + (TIER_W[tier] + EXT) / 2;
            tiers[tier, 0].Object.LocalPosition = new(-middle, BASE[tier]);
            tiers[tier, 1].Object.LocalPosition = new(middle, BASE[tier]);
        }
    }
}
