namespace Tarnwel;

// The burst itself: trains of blue cloud pour out of the crown's vents. Half of them pass behind the tree, and none covers robots
// or heroes.
public partial class Oxygen
{
    /// <summary>Number of sizes in which a cloud is painted. Each size is a sheet.</summary>
    const int SIZES = 12;

    /// <summary>
    /// Number of clouds in a train. TRAIN_GAP: how much younger each is than the one ahead of it, as a share of its life.
    /// </summary>
    const int TRAIN = 5;
    const float TRAIN_GAP = 0.055f;

    /// <summary>How far the farthest cloud flies, in radii of the tree's crown.</summary>
    const float CLOUD_REACH = 3.2f;

    /// <summary>Height of the circles on which clouds move, as a share of their width.</summary>
    const float CLOUD_FLAT = 0.42f;

    /// <summary>Radius in pixels that a cloud soon has, and to which it adds its own growth.</summary>
    const float BODY = 13;

    /// <summary>Shares of a cloud's life: SWELLS in which it gets that radius, TATTERS after which it falls apart.</summary>
    const float SWELLS = 0.06f, TATTERS = 0.5f;

    /// <summary>Sorting order of clouds in front of the tree. It lies below those of robots and heroes.</summary>
    const int FRONT = Entity.BAND_TITAN - 1;

    /// <summary>Pictures of a cloud by its size, each from the whole cloud to its last flakes.</summary>
    readonly Sprite[][] clouds = [.. Enumerable.Range(0, SIZES).Select(i => Tex.Frames($"oxygen_cloud_{i}"))];

    void DrawPuffs()
    {
        if (passed < BurstAt) return;
        float span = Math.Max(1 - BurstAt, 0.05f);
        for (int i = 0; i < puffs.Length; i++)
        {
            float age = ((passed - BurstAt) / span - puffs[i].Born) / Math.Max(1 - puffs[i].Born, 0.2f);
            int order = i % 2 == 0 ? bloomOrder + 1 : FRONT;
            for (int k = TRAIN - 1; k >= 0; k--) DrawPuff(puffs[i], age - k * TRAIN_GAP, seed: i * TRAIN + k, order);
        }
    }

    /// <param name="seed">Number of the cloud, on which its size and its place beside the train's way depend.</param>
    void DrawPuff(in Puff p, float age, int seed, int order)
    {
        if (age is <= 0 or >= 1) return;
        // Clouds to the left of the tree turn one way and those to the right the other, so that all sink outwards.
        float way = Ease.OutQuad(age), turn = age * (1 - 0.65f * way) * Cfg.oxySpin;
        float heading = p.Angle - Maths.Side(Maths.Cos(p.Angle)) * turn;
        float sway = Maths.Sin(p.Phase + 2 * Maths.PI * age * p.Wave);
        float bob = Maths.Cos(1.3f * p.Phase + 1.7f * Maths.PI * age * p.Wave);
        float reach = way * SpreadK * crownR * CLOUD_REACH * p.Reach;
        float radius = (2.2f * way * p.Size + BODY * Ease.OutQuad(age / SWELLS)) * SizeK;
        radius *= 0.75f + 0.6f * Maths.Hash01(seed);
        var beside = new Vector2(Maths.Hash01(seed + 0.3f) - 0.5f, Maths.Hash01(seed + 0.6f) - 0.5f) * 1.2f * radius;
        var at = crown + vents[p.Vent] + beside + new Vector2(
            reach * Maths.Cos(heading) + (way + 0.4f) * sway * WaveK,
            CLOUD_FLAT * reach * Maths.Sin(heading) + 0.55f * way * rise * RiseK + 0.5f * bob * WaveK);
        DrawCloud(at, radius, age, p.Pale ? SKY_PALE : SKY, order, mirrored: seed % 2 == 0);
    }

    /// <summary>Draws the largest picture that fits into the cloud. Clouds that sink to the ground roll along it.</summary>
    void DrawCloud(Vector2 at, float radius, float age, Color tint, int order, bool mirrored)
    {
        int size = 0;
        while (size < SIZES - 1 && clouds[size + 1] is [var larger, ..] && larger.Rect.H <= 2 * radius) size++;
        var stages = clouds[size];
        if (stages.Length == 0) return;
        int stage = Math.Min((int)(Maths.Share(TATTERS, 1, age) * stages.Length), stages.Length - 1);
        at.Y = Math.Max(at.Y, 0.4f * stages[0].Rect.H);
        P.Stretch(stages[stage], Maths.Round(at), new(mirrored ? -1 : 1, 1), tint, order, unlit: true);
    }
}
