namespace Tarnwel;

/// <summary>The dart that brings an outpost's drones from the sky. It lets them out, folds up and drills itself away.</summary>
public sealed class OutpostBeacon : Component
{
    /// <summary>Seconds for which the beacon is dark after it has hit the ground.</summary>
    const float T_LIT = 0.3f;

    /// <summary>Seconds in which the ramp opens.</summary>
    const float OPEN_DUR = 0.4f;

    /// <summary>Seconds from the ramp's opening to the first drone.</summary>
    const float OUT_DELAY = 0.45f;

    /// <summary>Seconds in which all drones are out, and the most seconds between two of them.</summary>
    const float OUT_ALL = 1.6f, OUT_STEP = 0.13f;

    /// <summary>Seconds after the last drone at which the ramp closes, and at which the beacon folds up.</summary>
    const float CLOSE_AFTER = 0.5f, FOLD_AFTER = 1;

    /// <summary>Seconds in which the ramp closes, the beacon folds up, and it sinks into the ground.</summary>
    const float CLOSE_DUR = 0.3f, FOLD_DUR = 0.6f, SINK_DUR = 5;

    /// <summary>Pixels by which the beacon sticks in the ground at first.</summary>
    const int BELOW = 16;

    /// <summary>Pixels by which it sinks farther in the end.</summary>
    const float SINK_DEPTH = 100;

    /// <summary>
    /// The hatch's place, in pixels from where a beacon on the right side of the base enters the ground; one on the left is its
    /// mirror image.
    /// </summary>
    const float HATCH_DX = -8, HATCH_Y = 23;

    /// <summary>Frames per second of the ladder of lights that runs up the idle beacon.</summary>
    const float LADDER_FPS = 8;

    /// <summary>How well the beacon is seen through the dust, and seconds before the ramp opens at which that clears.</summary>
    const float SEEN = 0.7f, DUST_CLEARS = 0.8f;

    /// <summary>Swing for Ease.OutBack: at 1.7 the ramp first opens a tenth too far.</summary>
    const float RAMP_SWING = 1.7f;

    /// <summary>The sinking beacon's shiver: pixels to either side, and radians per second.</summary>
    const float SHIVER = 1.3f, SHIVER_RATE = 95;

    /// <summary>Strength and seconds of a shake of the ground while the beacon drills.</summary>
    const float SHAKE = 1.2f, SHAKE_TIME = 0.25f;

    /// <summary>Seconds between two shakes, and between two splashes of dirt.</summary>
    const float SHAKE_EVERY = 0.3f, SPLASH_EVERY = 0.12f;

    /// <summary>Pixels per second squared by which dirt falls.</summary>
    const float DIRT_FALL = 320;

    static readonly Color[] DIRT = [new Color32(92, 78, 70), new Color32(70, 60, 56), new Color32(112, 96, 84)];

    /// <summary>Called for each drone with its number and the place of the hatch that it leaves.</summary>
    public Action<int, Vector2> Launch;

    /// <summary>Side of the headquarters on which the beacon stands, −1 or 1. The hatch looks towards the headquarters.</summary>
    int side;

    /// <summary>Number of drones that the beacon brings, and of those that have left it.</summary>
    int drones, launched;

    /// <summary>Seconds since the beacon hit the ground.</summary>
    float t;

    /// <summary>Value of t at which the ramp opens.</summary>
    float openAt;

    /// <summary>Seconds until the next splash of dirt, and until the next shake of the ground.</summary>
    float splashT, shakeT;

    /// <summary>The destroyed cave on which the beacon stands; the drilling tears up what is left of its root.</summary>
    Cave cave;

    /// <summary>The beacon's landing. Its marks in the ground may fade once the beacon is gone.</summary>
    WarlordLanding landing;
    SpriteRenderer sr;

    /// <summary>
    /// The idle beacon above the ground, and its lights. Both are drawn once more in front of the dust that the impact has
    /// raised, so that one sees them through it.
    /// </summary>
    SpriteRenderer hull, shine;
    Sprite[] dark, idle, open, fold, hullF, shineF;

    public float X => Object.Position.X;
    public Vector2 Hatch => new(X + HATCH_DX * side, HATCH_Y);

    /// <summary>Seconds from one drone to the next.</summary>
    float Step => Math.Min(OUT_ALL / Math.Max(drones, 1), OUT_STEP);

    // Seconds after the hit: of the first and the last drone, and at which the ramp closes, the beacon folds up and it sinks.
    float OutAt => openAt + OUT_DELAY;
    float LastOut => OutAt + Step * (drones - 1);
    float CloseAt => LastOut + CLOSE_AFTER;
    float FoldAt => LastOut + FOLD_AFTER;
    float SinkAt => FoldAt + FOLD_DUR;

    public static OutpostBeacon Make(
        SceneObject parent, float x, int side, int drones, int order, Cave root, WarlordLanding landing)
    {
        var b = new SceneObject("OutpostBeacon", parent) { Position = new(x, 0) }.Add<OutpostBeacon>();
        (b.side, b.drones, b.cave, b.landing) = (side < 0 ? -1 : 1, drones, root, landing);
        b.openAt = Math.Max(GameConfig.I.outpost.beaconWait, T_LIT);
        (b.dark, b.idle) = (Tex.Frames("outpost_beacon_dark"), Tex.Frames("outpost_beacon_idle"));
        (b.open, b.fold) = (Tex.Frames("outpost_beacon_open"), Tex.Frames("outpost_beacon_fold"));
        b.sr = b.Object.AddSprite("sprite", World.LitMaterial, order, Tex.Pick(b.dark, 0), new(0, -BELOW));
        b.shineF = Tex.Frames("outpost_beacon_shine");
        b.hullF = Array.ConvertAll(b.idle, static frame => RocketAssembly.Unplugged(frame, BELOW));
        b.hull = b.Object.AddSprite("hull", World.LitMaterial, WarlordLanding.ORDER_SHINE, shown: false);
        OwnedAssets.Hold(b.Object, b.hullF);
        const int ORDER_LAMPS = WarlordLanding.ORDER_SHINE + 1;
        b.shine = b.Object.AddSprite("shine", World.UnlitMaterial, ORDER_LAMPS, at: new(0, -BELOW), shown: false);
        LightCore.Attach(b.shine, offset: 0, "outpost_beacon_shine");
        b.sr.FlipX = b.hull.FlipX = b.shine.FlipX = side < 0;
        return b;
    }

    protected override void OnFrame()
    {
        float before = t;
        t += Time.Delta;
        Release();
        if (Crossed(openAt) || Crossed(CloseAt)) Sfx.At("outpost_beacon_ramp", Hatch.X);
        if (Crossed(FoldAt)) Sfx.At("outpost_beacon_fold", X);
        sr.Sprite = Picture();
        hull.Enabled = shine.Enabled = t >= T_LIT && t < openAt;
        if (shine.Enabled)
        {
            (hull.Sprite, shine.Sprite) = (Tex.Pick(hullF, Ladder(hullF)), Tex.Pick(shineF, Ladder(shineF)));
            hull.Color = Color.White.WithAlpha(SEEN * Maths.Share(openAt, openAt - DUST_CLEARS, t));
        }
        if (t >= SinkAt) Sink(Maths.Clamp01((t - SinkAt) / SINK_DUR));

        bool Crossed(float at) => before < at && at <= t;
    }

    void Release()
    {
        for (; launched < drones && t >= OutAt + Step * launched; launched++)
        {
            Launch?.Invoke(launched, Hatch);

            // A large swarm leaves faster than one drone in OUT_STEP seconds, and then only every few drones are heard.
            if (launched % Math.Max(Maths.RoundInt(OUT_STEP / Step), 1) == 0) Sfx.At("outpost_drone_out", Hatch.X);
        }
    }

    Sprite Picture()
    {
        if (t < T_LIT) return Tex.Pick(dark, 0);
        if (t > FoldAt) return Tex.PickShare(fold, Ease.Smooth((t - FoldAt) / FOLD_DUR));
        float ramp = t < CloseAt ? Ease.OutBack((t - openAt) / OPEN_DUR, RAMP_SWING) : 1 - Ease.Smooth((t - CloseAt) / CLOSE_DUR);
        return ramp > 0.01f ? Tex.PickShare(open, ramp) : Tex.Pick(idle, Ladder(idle));
    }

    /// <summary>Returns the frame in which the ladder of lights is now.</summary>
    int Ladder(Sprite[] frames) => (int)(t * LADDER_FPS) % Math.Max(frames.Length, 1);

    void Sink(float k)
    {
        sr.Object.LocalPosition = new(Maths.Sin(SHIVER_RATE * t) * SHIVER, -(0.85f * k + 0.15f * k * k) * SINK_DEPTH - BELOW);
        Sfx.Hold(this, "outpost_beacon_drill", X);
        Drill(Time.Delta);
        if (k < 1) return;
        landing.Alive()?.Stood();
        Object.Discard();
    }

    void Drill(float dt)
    {
        if ((shakeT -= dt) <= 0)
        {
            shakeT = SHAKE_EVERY;
            World.I.Alive()?.Shake(SHAKE, SHAKE_TIME, X, swell: false);
        }
        if ((splashT -= dt) > 0) return;
        splashT = SPLASH_EVERY;
        for (int way = -1; way <= 1; way += 2)
        {
            for (int i = 0; i < 3; i++)
                Motes.Emit(new(X + way * Vary(4f, 9f), 0.5f), new(way * Vary(20f, 70f), Vary(40f, 110f)),
                    life: Vary(0.4f, 0.8f), Biomes.TintSoil(SharedRandom.Pick(DIRT)), size: Vary(1f, 2f),
                    accel: new(0, -DIRT_FALL), order: Entity.ORDER_SHOT, floor: 0);
            cave.Alive()?.RootSplash(new(X + 5 * way, 1), new(way, 1.2f), stones: 1, drops: SharedRandom.Range(2, 4));
        }
    }
}
