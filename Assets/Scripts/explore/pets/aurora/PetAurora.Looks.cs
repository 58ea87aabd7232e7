namespace Tarnwel;

// The pet shimmers, and is pale for as long as its colours hang over the creatures.
public sealed partial class PetAurora
{
    /// <summary>Seconds in which the pet pales, and the least in which its colours come back.</summary>
    const float PALE_IN = 0.4f, PALE_OUT = 0.9f;

    /// <summary>Strength of the shimmer in full colour and when pale, and paleness up to which the pale twin stays hidden.</summary>
    const float SHIMMER = 1, SHIMMER_PALE = 0.15f, FAINTEST_PALE = 0.003f;

    /// <summary>Share of its hum that the pet loses with its colours.</summary>
    const float HUM_LOST = 0.6f;

    static readonly string[] SHEETS =
    [
        "pet_aurora_idle", "pet_aurora_breath", "pet_aurora_walk", "pet_aurora_run",
        "pet_aurora_puff", "pet_aurora_shake", "pet_aurora_yawn", "pet_aurora_joy",
    ];

    readonly PetDrift drift = new(new()
    {
        AmpX = 9, AmpY = 7, WaveX = new(0.35f, 0.62f, 1.05f), WaveY = new(0.48f, 0.83f, 1.31f),
        K = 6, Zeta = 0.55f, Inertia = 0.45f, ReachX = 18, ReachY = 12,
    });

    /// <summary>The pale twin of each of the pet's pictures.</summary>
    readonly Dictionary<Sprite, Sprite> paleOf = [];

    /// <summary>Layers over the pet: the pale twin, and the shimmer, which is null without its material.</summary>
    SpriteRenderer paleSr, shimSr;

    /// <summary>How pale the pet is, 0 to 1.</summary>
    float pale;

    protected override Vector2 Bob => drift.Offset;

    void Init(float x, int seat)
    {
        shake = Tex.Frames("pet_aurora_shake");
        Setup(x, seat, new()
        {
            Idle = Tex.Frames("pet_aurora_idle"), BodyShift = PetAuroraData.BodyShift, Hover = Cfg.auroraHover,
            Breath = Tex.Frames("pet_aurora_breath"), BreathFps = 10,
            Walk = Tex.Frames("pet_aurora_walk"), WalkFrames = 8, WalkFps = WALK_FPS,
            Run = Tex.Frames("pet_aurora_run"), RunFrames = 16, RunFps = RUN_FPS,
            Work = Tex.Frames("pet_aurora_puff"),
            Joy = Tex.Frames("pet_aurora_joy"), JoyFps = 16, JoySound = "pet_aurora_joy",
            Fidget = [shake, Tex.Frames("pet_aurora_yawn")],
            FidgetFps = [14, 12], FidgetSound = ["pet_aurora_shake", "pet_aurora_yawn"],
        });
        foreach (string sheet in SHEETS)
        {
            AddFrames(paleOf, sheet, static (name, i) => Tex.Frames(name + "_pale").ElementAtOrDefault(i));
            AddFrames(tipsOf, sheet, PetAuroraData.Tips);
        }
        var shimmer = Assets.Load<Material>("Materials/PetShimmer");
        if (shimmer == null) Log.Error("Сияшка: нет материала Materials/PetShimmer");
        paleSr = Overlay("pale", Spr.Order + 1);
        shimSr = shimmer == null ? null : Overlay("shimmer", Spr.Order + 2, shimmer);
        dots = new(Object.Parent, "aurora_drips", Spr.Order + 3);
    }

    protected override void After(float dt)
    {
        drift.Step(dt, vx, HoverV);
        float goal = CloudUp ? 1 - cloud.FadeK : 0;
        pale = Maths.Toward(pale, goal, dt / (goal > pale ? PALE_IN : PALE_OUT));
        Overlays();
        Drips(dt);
        if (Visible) Sfx.Hold(this, "pet_aurora_float", X, 1 - HUM_LOST * Ease.Smooth(pale), y: Spr.Object.Position.Y);
    }

    void Overlays()
    {
        paleSr.Material = Spr.Material;
        ShowLayer(paleSr, pale > FAINTEST_PALE && FindFrame(paleOf, out var twin) ? twin : null, Ease.Smooth(pale));
        Shimmer(shimSr, on: true, Maths.Smooth(SHIMMER, SHIMMER_PALE, pale));
    }

    protected override void OnGone()
    {
        base.OnGone();
        dots?.Destroy();
    }
}
