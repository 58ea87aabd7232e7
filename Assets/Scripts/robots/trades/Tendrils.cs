namespace Tarnwel;

/// <summary>
/// A harvester robot's six tendrils, drawn pixel by pixel. They grow out of its body and feel through the tree's crown.
/// </summary>
public sealed partial class Tendrils
{
    /// <summary>Size of the picture that they are drawn into.</summary>
    const int W = 208, H = 188;

    /// <summary>Pixel of the picture that lies at "root".</summary>
    const int RX = 104, RY = 28;
    const int ARMS = 6;

    /// <summary>Seconds until all tendrils are out.</summary>
    const float GROW_TIME = 0.55f;

    /// <summary>Delay from one tendril to the next, as a share of the time in which each comes out.</summary>
    const float GROW_LAG = 0.07f;

    /// <summary>Pixels that a big crown reaches from its middle.</summary>
    const float FAN_SPAN = 90;

    /// <summary>
    /// How far they are out at least, 0 to 1. They take the place of the body's short arms, and hand over to them at that length.
    /// </summary>
    const float SHORTEST = 0.4f;

    /// <summary>How far a tendril must be out to be drawn, 0 to 1.</summary>
    const float OUT = 0.001f;

    /// <summary>Openings of the body, in pixels from "root". Two tendrils leave each of them.</summary>
    static readonly Vector2[] MOUTH = [new(11, 12), new(8, 8), new(5, 4)];

    readonly SpriteRenderer sr;
    Texture tex;
    float clock;

    /// <summary>How far the tendrils are out, 0 to 1.</summary>
    float grow;

    public Tendrils(SceneObject parent, Material material, int order)
    {
        sr = parent.AddSprite("tendrils", material, order, shown: false);
    }

    public int Order
    {
        set
        {
            if (sr.Lives()) sr.Order = value;
        }
    }

    public bool Folded => grow <= OUT;

    /// <param name="root">Place where the robot's body sits on its chassis.</param>
    /// <param name="spread">Pixels that the crown reaches from its middle.</param>
    public void Step(float dt, Vector2 root, int facing, Vector2 crown, Vector2 spread, bool on)
    {
        if (!sr.Lives()) return;
        clock += dt;
        grow = Maths.Toward(grow, on ? 1 : 0, dt / GROW_TIME);
        if (grow < SHORTEST) grow = on ? SHORTEST : 0;
        if (Folded)
        {
            Fold();
            return;
        }
        MakePicture();
        sr.Enabled = true;
        root = Maths.Floor(root);
        sr.Object.Position = root;
        tex.Pixels.Clear();
        float big = Maths.Clamp01(Math.Max(spread.X, spread.Y) / FAN_SPAN);
        for (int i = 0; i < ARMS; i++)
        {
            var port = new Vector2(MOUTH[i / 2].X * facing, MOUTH[i / 2].Y - i % 2);
            float grown = Maths.Clamp01(grow * (1 + ARMS * GROW_LAG) - GROW_LAG * i);
            if (grown > OUT) DrawArm(i, port, crown - root, spread, facing, big, grown);
        }
        tex.Apply();
    }

    /// <summary>Takes all tendrils in at once.</summary>
    public void Fold()
    {
        grow = 0;
        if (!sr.Enabled) return;
        sr.Enabled = false;
        tex.Pixels.Clear();
        tex.Apply();
    }

    void MakePicture()
    {
        if (tex != null) return;
        tex = new(W, H) { Name = "tendrils" };
        sr.Sprite = new(tex, new(0, 0, W, H), new((float)RX / W, (float)RY / H)) { Name = "tendrils" };
        OwnedAssets.Hold(sr.Object, tex, sr.Sprite);
    }
}
