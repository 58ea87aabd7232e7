namespace Tarnwel;

// The pod that hangs from the stalk's tip, with a grain of light in it for each gram, and the sap that drips from it.
public sealed partial class Cocoon
{
    /// <summary>
    /// Frames per second: of the stalk, of the pod at rest, of the pod while it loses energy, and of its bursting.
    /// </summary>
    const float SWAY_FPS = 6, IDLE_FPS = 8, DRINK_FPS = 12, BURST_FPS = 8;

    /// <summary>Height at which drops and shards come to rest.</summary>
    const float GROUND = 0.5f;

    /// <summary>Sorting orders of the layers, within the band of things behind the heroes.</summary>
    const int L_SHELL = 5, L_DROPS = 9, L_SPARKS = 10;

    /// <summary>Pieces of shell and sparks that fly when the pod bursts.</summary>
    const int SHARDS = 9, SPARKS = 6;

    static readonly string[] STALKS = ["a", "b", "c"];

    /// <summary>Places of the grains, in pixels from the pod's upper left corner.</summary>
    static readonly Vector2[] GRAINS =
    [
        new(7, 12), new(12, 12), new(6, 16), new(14, 16), new(10, 10),
        new(5, 21), new(15, 21), new(8, 25), new(12, 25), new(10, 27),
    ];

    /// <summary>Middle of the pod, where the beam meets it, from the same corner.</summary>
    static readonly Vector2 CORE = new(10.5f, 19.5f);

    static readonly Color GRAIN = new(0.78f, 0.97f, 1), GRAIN_DIM = new(0.43f, 0.82f, 1), CORE_LIGHT = new(0.36f, 0.8f, 1);
    static readonly Color DULL = new(0.55f, 0.52f, 0.62f), DROP = new(0.86f, 0.3f, 0.72f), SHARD = new(0.4f, 0.18f, 0.5f);

    Sprite[] idleF, drinkF, burstF, huskF;
    SpriteRenderer shell;
    Light2D glow;

    /// <summary>Not seconds but frames: those that the pod has played, and those of its burst.</summary>
    float shellT, burstT;

    /// <summary>Seconds until the next drop of sap.</summary>
    float dropT = 1;

    void BuildLook()
    {
        (idleF, drinkF) = (Tex.Frames("cocoon_idle"), Tex.Frames("cocoon_drink"));
        (burstF, huskF) = (Tex.Frames("cocoon_burst"), Tex.Frames("cocoon_husk"));
        MakeSprite(Tex.Frames("cocoon_stalk_" + STALKS[Variant]), BandBehind + L_MAIN);
        shell = Object.AddSprite("shell", World.LitMaterial, BandBehind + L_SHELL, idleF.FirstOrDefault());
        glow = World.MakeLight(Object, default, 0.5f, CORE_LIGHT, scale: 0.55f, managed: false);
        PlaceShell();
    }

    /// <summary>
    /// Tip of the stalk, from which the pod hangs, in pixels from the plant's foot. It sways also where nobody looks, as beams
    /// choose their target by the pod's place.
    /// </summary>
    public Vector2 Tip() => new(TIP_X[Variant][Math.Clamp(Frame, 0, TIP_X[Variant].Length - 1)], TIP_Y[Variant]);

    /// <summary>Middle of the pod's lower edge.</summary>
    public Vector2 ShellAt() => Tip() - new Vector2(0.5f, 0.5f + COCOON_H);

    /// <summary>Turns a pixel of the pod's sheet into a point relative to ShellAt.</summary>
    static Vector2 InShell(Vector2 pixel) => new(pixel.X - COCOON_W / 2, COCOON_H - pixel.Y);

    void PlaceShell() => (shell.Object.LocalPosition, glow.Object.LocalPosition) = (ShellAt(), AntennaFoot());

    void ShowAlive(float dt)
    {
        float fill = ChargeLeft / Full, dark = LightCore.Dark(X);
        glow.Intensity = Maths.Lerp(0.2f, 1, fill) * Maths.Lerp(0.15f, 1, dark);
        if (P.Unseen(Pos, 3 * HALF, 2 * TIP_Y[Variant])) return;
        bool drained = withering || IsBeamTarget();
        shellT += (drained ? DRINK_FPS : IDLE_FPS) * dt;
        if ((drained ? drinkF : idleF) is { Length: > 0 } sheet) shell.Sprite = sheet[(int)shellT % sheet.Length];
        shell.Color = Color.Lerp(DULL, Color.White, Maths.Lerp(0.35f, 1, fill));
        for (int i = 0; i < ChargeLeft - CRUMB && i < GRAINS.Length; i++) DrawGrain(i);
        P.Glow(Pos + AntennaFoot(), 8 + 10 * dark, CORE_LIGHT.WithAlpha(fill * (0.25f + 0.55f * dark)), BandBehind + L_GLOW);
        if ((dropT -= dt) <= 0) Drip(drained);
    }

    void DrawGrain(int i)
    {
        float bob = Maths.Round(0.6f * Maths.Sin(1.7f * i + 1.3f * WorldTime.Now));
        var at = Pos + ShellAt() + InShell(GRAINS[i]) + new Vector2(0, bob - 1);
        bool bright = Maths.Repeat(0.37f * i + 2 * WorldTime.Now, 1) < 0.62f;
        P.Rect(at, Vector2.One, bright ? GRAIN : GRAIN_DIM, BandBehind + L_GEAR, unlit: true);
        if (bright) P.Glow(at + new Vector2(0.5f), 2.5f, GRAIN.WithAlpha(0.6f), BandBehind + L_GEAR);
    }

    /// <param name="drained">Whether the pod is losing energy.</param>
    void Drip(bool drained)
    {
        dropT = drained ? Vary(0.25f, 0.6f) : Vary(2.5f, 6);
        Motes.Emit(Pos + ShellAt() + new Vector2(Vary(-2, 2), 2), new(0, -4), life: Vary(0.8f, 1.4f), DROP, size: 1,
            accel: new(0, -90), order: BandBehind + L_DROPS, unlit: true, floor: GROUND);
    }

    void Scatter()
    {
        var at = Pos + ShellAt() + new Vector2(0, 8);
        for (int i = 0; i < SHARDS; i++)
            Motes.Emit(at, new(Vary(-40, 40), Vary(10, 45)), life: Vary(0.6f, 1.1f), SHARD, size: 1.5f,
                accel: new(0, -120), order: BandBehind + L_DROPS, floor: GROUND);
        for (int i = 0; i < SPARKS; i++)
            Motes.Emit(at, new(Vary(-25, 25), Vary(15, 40)), life: Vary(0.4f, 0.8f), GRAIN, size: 1, Motes.Look.Glow,
                accel: new(0, -40), order: BandBehind + L_SPARKS, unlit: true);
    }
}
