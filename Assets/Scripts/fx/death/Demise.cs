namespace Tarnwel;

/// <summary>How a creature falls apart when it dies.</summary>
public sealed partial class Demise : Component
{
    /// <summary>A body of this size each way has effects of the usual size.</summary>
    const float REF_SIZE = 40, SCALE_MIN = 0.15f, SCALE_MAX = 1.3f;
    const float NO_INK = 0.01f;

    public static readonly Color32[]
        BLOOD = [new(132, 12, 74), new(206, 24, 112), new(255, 58, 148), new(255, 150, 208)],
        FIRE = [new(255, 244, 170), new(255, 176, 60), new(232, 96, 36), new(150, 44, 30)],
        ASH = [new(52, 44, 58), new(74, 66, 80), new(104, 96, 108)];

    [Unbuilt] public static void Play(Enemy e, Harm harm, Vector2 hitAt) { }
    [Unbuilt] public static void Play(SpriteRenderer sr, Harm harm, Vector2 hitAt) { }

    /// <summary>The pictures that make up a body.</summary>
    public static void Layers(Component body, List<SpriteRenderer> into)
    {
        into.Clear();
        foreach (var r in body.Object.GetAll<SpriteRenderer>())
            if (r.Enabled && r.Sprite.Lives() && r.Material == World.LitMaterial && r.Color.A > NO_INK) into.Add(r);
    }

    /// <summary>How big effects on a body of this size are.</summary>
    public static float Scale(float w, float h) => Math.Clamp(Maths.Sqrt(Math.Max(w, 1) * Math.Max(h, 1)) / REF_SIZE, SCALE_MIN, SCALE_MAX);
}
