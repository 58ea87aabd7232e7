namespace Tarnwel;

/// <summary>
/// The body that lies under the salt den: a dark heap in the soil, which humps up where the creature, the ooze, wanders.
/// </summary>
public sealed class SaltBlob : Component
{
    /// <summary>A round part of the heap.</summary>
    /// <param name="At">Its middle when the body is at full stretch: x behind the den's front edge, y above the ground.</param>
    /// <param name="R">Its radius in pixels.</param>
    /// <param name="Amp">Pixels by which it sways.</param>
    /// <param name="Freq">How fast it sways; 1 is the usual pace.</param>
    /// <param name="Phase">Phase of its swaying, in radians.</param>
    /// <param name="Squash">Share by which it gets longer and shorter.</param>
    /// <param name="Turn">Direction in which it does so, in radians.</param>
    readonly record struct Lump(Vector2 At, float R, float Amp, float Freq, float Phase, float Squash, float Turn);

    /// <summary>Sorting order of what lies in the soil under the den.</summary>
    public const int ORDER_UNDER = Entity.ORDER_UNDERGROUND;

    /// <summary>Width and height of the canvas in pixels.</summary>
    const int TW = 640, TH = 112;

    /// <summary>Pixels behind the den's front edge at which the canvas begins; below 0: in front of it.</summary>
    const int LEFT = -150;

    /// <summary>Pixels behind the den's front edge between which the body lies at full stretch.</summary>
    const float BODY_LO = 114, BODY_HI = 331;

    /// <summary>Pixels from the creature to the body's end, which lies farther from the den's front edge.</summary>
    const float TRAIL = 39;

    /// <summary>Height in pixels of the hump over the creature.</summary>
    const float HUMP = 9;

    /// <summary>Pixels around the creature, and down from the ground, that hump up with it.</summary>
    const float HUMP_REACH = 60, HUMP_DEPTH = 70;

    /// <summary>How often the body sways per second.</summary>
    const float SWAY_HZ = 0.5f;
    const float TAU = 2 * Maths.PI;

    /// <summary>Size of the body, from 1 down to 0 as it melts away.</summary>
    public float Shrink = 1;

    readonly List<Lump> lumps = [];
    SaltLumps mass;
    SpriteRenderer sr;

    /// <summary>Radians through which the body has swayed at its usual pace.</summary>
    float clock;

    public static SaltBlob Make(SceneObject parent, int seed, bool leftSide)
    {
        var blob = new SceneObject("salt_blob", parent).Add<SaltBlob>();
        blob.Build(new(seed));
        blob.Object.LocalPosition = new(leftSide ? SaltRockKit.Mirror - LEFT : LEFT, 0);
        blob.Object.Scale = new(leftSide ? -1 : 1, 1);
        return blob;
    }

    void Build(Random rnd)
    {
        // Two rows of lumps, and two deep ones under the place where the creature begins.
        for (int i = 0; i < 6; i++) Add(Maths.Lerp(BODY_LO, BODY_HI, i / 5f), y: -24, r: 19);
        for (int i = 0; i < 4; i++) Add(Maths.Lerp(144, 291, i / 3f), y: -50, r: 25);
        Add(SaltRockKit.Right.Home + 10, y: -78, r: 22);
        Add(SaltRockKit.Right.Home + 60, y: -74, r: 18);
        mass = new(Object, TW, TH, new(0, 1));
        sr = mass.AddLayer("body", ORDER_UNDER);

        void Add(float x, float y, float r) => lumps.Add(new(
            new(x + rnd.Vary(-5, 5), y + rnd.Vary(-3, 3)), r + rnd.Vary(-2, 3), Amp: rnd.Vary(1.5f, 3),
            Freq: rnd.Vary(0.7f, 1.3f), Phase: rnd.Vary(0, TAU), Squash: rnd.Vary(0.05f, 0.14f), Turn: rnd.Vary(0, TAU)));
    }

    /// <param name="creature">Place of the creature in pixels behind the den's front edge.</param>
    public void Tick(float dt, float creature)
    {
        clock += SWAY_HZ * TAU * dt;
        UnderLook.Tick();
        sr.Enabled = Shrink > 0.001f;
        if (!sr.Enabled || !sr.Seen) return;
        float stretch = Maths.Share(BODY_LO, BODY_HI, creature + TRAIL);
        for (int i = 0; i < lumps.Count; i++) Sway(i, BODY_LO + stretch * (lumps[i].At.X - BODY_LO), creature);
        mass.FeedShader(sr, clock);
    }

    void Sway(int i, float x, float creature)
    {
        var lump = lumps[i];
        float own = lump.Phase + lump.Freq * clock, hump = Ease.Smooth(1 - Math.Abs(x - creature) / HUMP_REACH);
        float lift = HUMP * Maths.Clamp01(lump.At.Y / HUMP_DEPTH + 1) * hump - 2 * (1 - hump);
        var sway = lump.Amp * new Vector2(Maths.Sin(own), 0.8f * Maths.Cos(1.13f * own));
        var at = new Vector2(x - LEFT - TW / 2, lump.At.Y + lift) + sway;
        float radius = Shrink * lump.R * (1 + 0.06f * Maths.Sin(1.7f * own)) * (1 + 0.15f * hump);
        mass.Pack(i, at, radius, lump.Turn + 0.4f * Maths.Sin(0.37f * own), 1 + lump.Squash * Maths.Sin(0.6f * own));
    }
}
