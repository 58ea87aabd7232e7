using static Tarnwel.ShuttlePlasmaData;

namespace Tarnwel;

/// <summary>
/// The burning sheath around a pod or a rocket that enters the air. One front lights it from its nose, the lower end, up to the
/// tail; when the heat falls, a second one follows and puts it out.
/// </summary>
public sealed partial class ShuttlePlasma
{
    /// <summary>Bytes of one plane of the file.</summary>
    const int PLANE = W * H;

    /// <summary>Planes of the file that hold each pixel's way from the nose, and the pod's mask.</summary>
    const int WAY_PLANE = Frames, MASK_PLANE = Frames + 1;

    /// <summary>Random seed of the embers.</summary>
    const int SEED = 17;

    /// <summary>Texels across the picture of a trail.</summary>
    const int FADE_SIZE = 16;

    /// <summary>Heat up to which the pod counts as cold.</summary>
    const float COLD = 0.01f;

    /// <summary>Minimum seconds that a front takes.</summary>
    const float LEAST_SWEEP = 0.1f;

    [Lasting(Because.ASSET)] static byte[] data;
    [Lasting(Because.ASSET)] static Sprite fade;

    readonly SpriteRenderer sr;
    readonly Texture tex = new(W, H) { Name = "shuttle_plasma" };
    readonly Random rnd = new(SEED);
    readonly int order;

    /// <summary>How far the front that lights the sheath has come, and the one that puts it out, 0 to 1.</summary>
    float grow, gone;

    /// <summary>peak: the highest heat of this burn, 0 to 1. loopT: seconds for which the frames have been playing.</summary>
    float peak, loopT;

    /// <summary>Whether the sheath has burnt out and waits for the pod to cool.</summary>
    bool spent;

    /// <summary>Whether the picture holds a frame.</summary>
    bool drawn;

    public ShuttlePlasma(SceneObject parent, int order)
    {
        this.order = order;
        Load();
        var unlit = World.UnlitMaterial;
        sr = parent.AddSprite("shuttle_plasma", unlit, order, Sprite.Whole(tex, new(0.5f, 0)), shown: false);
        OwnedAssets.Hold(sr.Object, sr.Sprite, tex);
        if (Ready) FindRim();
    }

    /// <summary>Whether the file with the sheath's pictures has been read.</summary>
    public static bool Ready => data != null && data.Length >= (MASK_PLANE + 1) * PLANE;

    public bool Visible => grow > 0;

    /// <summary>Whether the sheath has been lit up to the tail and isn't wholly out yet.</summary>
    public bool Engulfed => grow >= 1 && gone < 1;

    /// <summary>How strongly the sheath burns, 0 to 1.</summary>
    public float Burn => Maths.Clamp01(3 * grow) * (1 - gone);

    /// <summary>Pixels from the nose up to which the sheath has been lit (Head) and put out again (Tail). It burns between them.</summary>
    public (float Head, float Tail) Fronts =>
        (Ease.Smooth(grow) * (PMax + GrowSoft), Ease.Smooth(gone) * (PMax + 2 * GrowSoft) - GrowSoft);

    /// <summary>
    /// A white square whose opacity falls to 0.3 at its lower edge. It is one pixel large, to be stretched into a trail.
    /// </summary>
    public static Sprite FadeSprite()
    {
        if (fade.Lives()) return fade;
        static Color32 Shade(int x, int y) => Color.White.WithAlpha(0.3f + 0.7f * (y + 0.5f) / FADE_SIZE);
        var texture = Texture.Painted("trail", FADE_SIZE, FADE_SIZE, Shade);
        return fade = Sprite.Whole(texture, new(0.5f, 0.5f), pixelsPerUnit: FADE_SIZE);
    }

    /// <param name="heat">How hot the pod glows, 0 to 1.</param>
    /// <param name="podX">World x of the pod's foot.</param>
    /// <param name="podY">World y of the pod's foot.</param>
    public void Tick(float dt, float heat, float podX, float podY)
    {
        Step(heat, dt);
        Embers(dt, heat, new(podX, podY));
        sr.Enabled = Ready && Visible;
        if (!sr.Enabled)
        {
            drawn = false;
            return;
        }
        sr.Object.Position = new(podX, podY - Below);
        int before = (int)(loopT * Fps);
        loopT += dt;
        int frame = (int)(loopT * Fps);
        if (frame != before || !drawn) Paint(frame % Frames, heat);
        drawn = true;
    }

    public void Clear()
    {
        (grow, gone, peak, spent, sr.Enabled) = (0, 0, 0, false, false);
        embers.Clear();
    }

    public void Destroy() => sr.Alive()?.Object.Discard();

    static void Load()
    {
        if (data != null) return;
        data = Assets.Load<byte[]>("Sprites/shuttle_plasma") ?? [];
        if (!Ready)
            Log.Error("Вход в атмосферу: нет байтов оболочки Sprites/shuttle_plasma (их пишет dotnet run --project tools/art)");
    }

    /// <summary>Distance of a pixel from the nose along the shell, in pixels.</summary>
    static float DistanceFromNose(int pixel) => data[WAY_PLANE * PLANE + pixel] * PStep;

    static bool OnPod(int pixel) => data[MASK_PLANE * PLANE + pixel] != 0;

    /// <summary>Returns a random number from this thing's own sequence, which only decides looks.</summary>
    float Vary(float from, float to) => rnd.Vary(from, to);

    /// <summary>Moves the two fronts on.</summary>
    void Step(float heat, float dt)
    {
        if (heat <= COLD) spent = false;
        if (spent) return;
        var cfg = GameConfig.I.space;
        peak = Math.Max(peak, heat);
        if (grow > 0 || heat >= cfg.shellOn) grow = Math.Min(1, grow + dt / Math.Max(cfg.shellGrow, LEAST_SWEEP));
        if (grow > 0 && heat < peak * cfg.shellGoneAt) gone = Math.Min(1, gone + dt / Math.Max(cfg.shellGone, LEAST_SWEEP));
        if (gone >= 1) (grow, gone, peak, spent) = (0, 0, 0, true);
    }
}
