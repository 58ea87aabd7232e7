namespace Tarnwel;

/// <summary>
/// The eye that pops off a killed <see cref="Periscope"/>. It flies up, splats, lies a while and soaks into the sand.
/// </summary>
[NotSaved("глаз убитого перископа: только картинка")]
public sealed class PeriscopeEye : Component
{
    public enum Stage { Fly, Splat, Lie, Soak }

    /// <summary>Seconds of the stages after the flight.</summary>
    const float SPLAT_TIME = 0.6f, LIE = 15, SOAK_TIME = 2.5f;

    /// <summary>Gravity of the eye, in pixels per second squared.</summary>
    const float GRAVITY = 260;

    /// <summary>Sorting orders of the eye in the air and on the ground.</summary>
    const int ORDER_FLYING = Entity.ORDER_SHOT, ORDER_LYING = ORDER_FLYING - 3;

    /// <summary>Number of drops that fly off at the splat.</summary>
    const int DROPS = 14;

    static readonly Color WHITE = new Color32(232, 224, 240), PINK = new Color32(208, 86, 164);

    Stage stage;
    Vector2 pos, vel;

    /// <summary>Degrees per second by which the flying eye turns.</summary>
    float spin;

    /// <summary>Seconds since the current stage began.</summary>
    float t;
    SpriteRenderer sr;
    Sprite[] splat, soak;

    float Radius => sr.Sprite.Lives() ? sr.Sprite.Rect.H / 2f : 0;

    /// <summary>Lets the eye fly straight up. At first it looks the way that its owner did.</summary>
    /// <param name="from">World position of the eye's middle.</param>
    /// <param name="dir">Where the owner looked: −1 to the left, 1 to the right.</param>
    public static void Launch(SceneObject parent, Vector2 from, int dir) =>
        new SceneObject("PeriscopeEye", parent).Add<PeriscopeEye>().Init(from, dir);

    void Init(Vector2 from, int dir)
    {
        (pos, vel, spin) = (from, new(0, Vary(140, 170)), Vary(500, 800) * SharedRandom.Side);
        sr = Object.AddSprite("art", World.LitMaterial, ORDER_FLYING, Tex.One("periscope_eyeball"));
        sr.Object.LocalPosition = new(0, -Radius);
        sr.FlipX = dir < 0;
        (splat, soak) = (Tex.Frames("periscope_eye_splat"), Tex.Frames("periscope_eye_soak"));
        Object.Position = pos;
    }

    void Next(Stage s) => (stage, t) = (s, 0);

    protected override void OnFrame()
    {
        float dt = Fx.DtAt(pos.X);
        if (dt <= 0) return;
        t += dt;
        switch (stage)
        {
            case Stage.Fly:
                Fly(dt);
                break;
            case Stage.Splat:
                Show(splat, t / SPLAT_TIME);
                if (t >= SPLAT_TIME) Next(Stage.Lie);
                break;
            case Stage.Lie when t >= LIE:
                Next(Stage.Soak);
                break;
            case Stage.Soak:
                Show(soak, t / SOAK_TIME);
                if (t >= SOAK_TIME) Object.Discard();
                break;
        }
    }

    void Show(Sprite[] sheet, float share)
    {
        if (sheet.Length > 0) sr.Sprite = sheet[Math.Min(sheet.Length - 1, (int)(share * sheet.Length))];
    }

    void Fly(float dt)
    {
        vel.Y -= GRAVITY * dt;
        pos += vel * dt;
        Object.Angle += spin * dt;
        if (pos.Y <= Radius && vel.Y < 0) Land();
        Object.Position = pos;
    }

    void Land()
    {
        (pos.Y, Object.Angle, sr.Object.LocalPosition, sr.Order) = (0, 0, default, ORDER_LYING);
        Show(splat, share: 0);
        Sfx.At("periscope_eye_splat", pos.X);
        for (int i = 0; i < DROPS; i++)
            Motes.Emit(pos + new Vector2(Vary(-3, 3), 2), new(Vary(-60, 60), Vary(20, 70)), life: Vary(0.6f, 1.4f),
                SharedRandom.Chance(0.75f) ? WHITE : PINK, size: 1, accel: new(0, -220), drag: 0.4f, order: ORDER_LYING + 1);
        Next(Stage.Splat);
    }
}
