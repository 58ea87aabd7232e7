using static Tarnwel.PetDoctorData;

namespace Tarnwel;

// The pet's needle, its glow and its sounds.
public sealed partial class PetDoctor
{
    /// <summary>Frames per second of healing, walking and running.</summary>
    const float HEAL_FPS = 12, WALK_FPS = 14, RUN_FPS = 20;

    /// <summary>The glow: seconds in which it comes or goes, its strength, and the strength up to which it isn't drawn.</summary>
    const float GLOW_FADE = 0.3f, GLOW_POWER = 1.2f, FAINTEST_GLOW = 0.01f;

    static readonly Color GLOW_A = new Color32(255, 90, 170), GLOW_B = new Color32(70, 230, 220);

    static readonly string[] SHEETS =
    [
        "pet_doctor_idle", "pet_doctor_breath", "pet_doctor_walk", "pet_doctor_run", "pet_doctor_heal",
        "pet_doctor_ecg", "pet_doctor_bubble", "pet_doctor_joy", "pet_doctor_stuck",
    ];

    readonly PetDrift drift = new(new()
    {
        AmpX = 5, AmpY = 18, WaveX = new(0.7f, 1.2f, 1.9f), WaveY = new(0.35f, 0.6f, 0.95f),
        K = 6, Zeta = 0.6f, Inertia = 0.3f, ReachX = 10, ReachY = 22,
    });

    /// <summary>For each frame the needle's root, from the picture's foot; Z: pixels that the needle is farther out than at rest.</summary>
    readonly Dictionary<Sprite, Vector3> rootOf = [];

    /// <summary>For some frames the sound that they make when they come up.</summary>
    readonly Dictionary<Sprite, string> cueOf = [];

    /// <summary>The pet's picture in the last frame: a new one may come with a sound.</summary>
    Sprite cueSprite;

    /// <summary>Pictures of the needle, from level to straight down: usually, and while it beams.</summary>
    Sprite[] needle, needleHot;
    SpriteRenderer needleSr, shimSr;

    /// <summary>Degrees below level of the needle as it is drawn.</summary>
    float aim = NeedleRest;

    /// <summary>Strength of beam and glow as they are drawn, 0 to 1.</summary>
    float beamK, glowK;

    protected override Vector2 Bob => drift.Offset;
    Vector3 RootLocal => FindFrame(rootOf, out var root) ? root : Root("pet_doctor_idle", 0);
    Vector2 Tip => TipAt(Drawn, RootLocal, aim);

    void Init(float x, int seat)
    {
        Setup(x, seat, new()
        {
            Idle = Tex.Frames("pet_doctor_idle"), BodyShift = BodyShift, Hover = Cfg.doctorHover,
            Breath = Tex.Frames("pet_doctor_breath"), BreathFps = 10,
            Walk = Tex.Frames("pet_doctor_walk"), WalkFrames = 16, WalkFps = WALK_FPS,
            Run = Tex.Frames("pet_doctor_run"), RunFrames = 16, RunFps = RUN_FPS,
            Work = Tex.Frames("pet_doctor_heal"), WorkFps = HEAL_FPS,
            Joy = Tex.Frames("pet_doctor_joy"), JoyFps = 16, JoySound = "pet_doctor_joy",
            Fidget = [Tex.Frames("pet_doctor_ecg"), Tex.Frames("pet_doctor_bubble")],
            FidgetFps = [12, 12], FidgetSound = ["", "pet_doctor_bubble"],
        });
        foreach (string sheet in SHEETS) AddFrames(rootOf, sheet, Root);
        AddFrames(cueOf, "pet_doctor_ecg", static (_, i) => EcgBeats.Contains(i) ? "pet_doctor_ecg" : null);
        AddFrames(cueOf, "pet_doctor_bubble", static (_, i) => i == BubblePop ? "pet_doctor_pop" : null);

        (needle, needleHot) = (Tex.Frames("pet_doctor_needle"), Tex.Frames("pet_doctor_needle_hot"));
        needleSr = Overlay("needle", Spr.Order - 1);
        MakeBeam();
        MakeGlow();
        dots = new(Object.Parent, "doctor_crosses", Spr.Order + 3);
    }

    void MakeGlow()
    {
        if (Assets.Load<Material>("Materials/PetShimmer") is not { } shimmer) return;
        shimSr = Overlay("heal glow", Spr.Order + 2, shimmer);
        shimSr.Values.Set("_ShimA", GLOW_A);
        shimSr.Values.Set("_ShimB", GLOW_B);
    }

    protected override Sprite WorkFrame(float t) => beaming ? base.WorkFrame(t) : FlyingFrame(t);

    protected override void After(float dt)
    {
        drift.Step(dt, vx, HoverV);
        bool working = target.Lives() && State == Mode.Work, on = working && beaming, seen = Visible && !InRoom;
        aim = Maths.Toward(aim, working ? AimWant(Drawn, RootLocal) : NeedleRest, AIM_SPEED * dt);
        Needle();
        beamK = Maths.Toward(beamK, on ? 1 : 0, dt / BEAM_GROW);
        glowK = Maths.Toward(glowK, on ? 1 : 0, dt / GLOW_FADE);
        Beam(target.Lives() && seen);
        Shimmer(shimSr, glowK > FAINTEST_GLOW, Ease.Smooth(glowK) * GLOW_POWER);
        bool flowing = on && seen && beamK >= 1;
        Crosses(dt, flowing);
        if (flowing) Dots(dt);   // sparks where the beam ends
        if (Visible) Sound();
        cueSprite = Spr.Sprite;
    }

    void Needle()
    {
        if (needle.Length < 2) return;
        float step = 90f / (needle.Length - 1);
        int index = Math.Clamp(Maths.RoundInt(aim / step), 0, needle.Length - 1);
        var root = RootLocal;
        var back = Maths.Round(Maths.Direction(index * step * Maths.TO_RADIANS) * Slide(root.Z));
        needleSr.Object.LocalPosition = new((root.X - back.X) * face, root.Y + back.Y - NeedleRoot);
        needleSr.Material = Spr.Material;
        ShowLayer(needleSr, (beamK > 0.5f && needleHot.Length == needle.Length ? needleHot : needle)[index], strength: 1);
    }

    void Sound()
    {
        if (Spr.Sprite != cueSprite && FindFrame(cueOf, out string cue)) PlaySound(cue);
        Sfx.Hold(this, "pet_doctor_buzz", X, y: Spr.Object.Position.Y);
        if (target.Lives() && beamK > 0.5f) Sfx.Hold(Spr, "pet_doctor_beam", TargetX);
    }

    protected override void OnGone()
    {
        base.OnGone();
        dots?.Destroy();
        beamMr.Alive()?.Object.Discard();
    }
}
