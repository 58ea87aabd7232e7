namespace Tarnwel;

/// <summary>The dart that brings an outpost's drones from the sky. It lets them out, folds up and drills itself away.</summary>
public sealed class OutpostBeacon : Component
{
    /// <summary>Seconds: dark after the hit, the ramp's opening, and from there to the first drone.</summary>
    const float T_LIT = 0.3f, OPEN_DUR = 0.4f, OUT_DELAY = 0.45f;

    /// <summary>Seconds in which all drones are out, and the most between two.</summary>
    const float OUT_ALL = 1.6f, OUT_STEP = 0.13f;

    /// <summary>Seconds after the last drone, and seconds that each move takes.</summary>
    const float CLOSE_AFTER = 0.5f, CLOSE_DUR = 0.3f, FOLD_AFTER = 1, FOLD_DUR = 0.6f, SINK_DUR = 5;

    /// <summary>Pixels: how deep it sinks, how deep it sticks at first, and where its hatch is.</summary>
    const float SINK_DEPTH = 100, BELOW = 16, HATCH_DX = -8, HATCH_Y = 23;
    const float LADDER_FPS = 8, RAMP_SWING = 1.7f, SHIVER = 1.3f, SHIVER_RATE = 95;
    const float SHAKE = 1.2f, SHAKE_TIME = 0.25f, SHAKE_EVERY = 0.3f, SPLASH_EVERY = 0.12f, DIRT_FALL = 320;

    static readonly Color[] DIRT = [new Color32(92, 78, 70), new Color32(70, 60, 56), new Color32(112, 96, 84)];

    /// <summary>Gets each drone's number and the hatch that it leaves.</summary>
    public Action<int, Vector2> Launch;

    int side, drones, launched;

    /// <summary>Seconds since the hit, and the second at which the ramp opens.</summary>
    float t, openAt;
    float splashT, shakeT;
    Cave root;
    WarlordLanding landing;
    SpriteRenderer sr;
    Sprite[] dark, idle, open, fold;

    public float X => Object.Position.X;
    public Vector2 Hatch => new(X + HATCH_DX * side, HATCH_Y);

    float Step => Math.Min(OUT_ALL / Math.Max(drones, 1), OUT_STEP);
    float OutAt => openAt + OUT_DELAY;
    float LastOut => OutAt + Step * (drones - 1);
    float CloseAt => LastOut + CLOSE_AFTER;
    float FoldAt => LastOut + FOLD_AFTER;
    float SinkAt => FoldAt + FOLD_DUR;

    public static OutpostBeacon Make(
        SceneObject parent, float x, int side, int drones, int order, Cave root, WarlordLanding landing)
    {
        var b = new SceneObject("OutpostBeacon", parent) { Position = new(x, 0) }.Add<OutpostBeacon>();
        (b.side, b.drones, b.root, b.landing) = (side < 0 ? -1 : 1, drones, root, landing);
        b.openAt = Math.Max(GameConfig.I.outpost.beaconWait, T_LIT);
        (b.dark, b.idle) = (Tex.Frames("outpost_beacon_dark"), Tex.Frames("outpost_beacon_idle"));
        (b.open, b.fold) = (Tex.Frames("outpost_beacon_open"), Tex.Frames("outpost_beacon_fold"));
        b.sr = b.Object.AddSprite("sprite", World.LitMaterial, order, Tex.Pick(b.dark, 0), new(0, -BELOW));
        b.sr.FlipX = side < 0;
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
        if (t >= SinkAt) Sink(Maths.Clamp01((t - SinkAt) / SINK_DUR));

        bool Crossed(float at) => before < at && at <= t;
    }

    void Release()
    {
        for (; launched < drones && t >= OutAt + Step * launched; launched++)
        {
            Launch?.Invoke(launched, Hatch);
            if (launched % Math.Max(Maths.RoundInt(OUT_STEP / Step), 1) == 0) Sfx.At("outpost_drone_out", Hatch.X);
        }
    }

    Sprite Picture()
    {
        if (t < T_LIT) return Tex.Pick(dark, 0);
        if (t > FoldAt) return Tex.PickShare(fold, Ease.Smooth((t - FoldAt) / FOLD_DUR));
        float ramp = t < CloseAt ? Ease.OutBack((t - openAt) / OPEN_DUR, RAMP_SWING) : 1 - Ease.Smooth((t - CloseAt) / CLOSE_DUR);
        return ramp > 0.01f ? Tex.PickShare(open, ramp) : Tex.Pick(idle, (int)(t * LADDER_FPS) % Math.Max(idle.Length, 1));
    }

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
                Motes.Emit(new(X + way * Vary(4f, 9f), 0.5f), new(way * Vary(20f, 70f), Vary(40f, 110f)), life: Vary(0.4f, 0.8f),
                    Biomes.Earth(SharedRandom.Pick(DIRT)), size: Vary(1f, 2f), accel: new(0, -DIRT_FALL), order: Entity.ORDER_SHOT, floor: 0);
            root.Alive()?.RootSplash(new(X + 5 * way, 1), new(way, 1.2f), stones: 1, drops: SharedRandom.Range(2, 4));
        }
    }
}
