namespace Tarnwel;

/// <summary>How a creature falls apart when it dies.</summary>
public sealed partial class Demise : Component
{
    public static readonly Color32[]
        BLOOD = [new(132, 12, 74), new(206, 24, 112), new(255, 58, 148), new(255, 150, 208)],
        FIRE = [new(255, 244, 170), new(255, 176, 60), new(232, 96, 36), new(150, 44, 30)],
        ASH = [new(52, 44, 58), new(74, 66, 80), new(104, 96, 108)];

    [Unbuilt] public static void Play(Enemy e, Harm harm, Vector2 hitAt) { }
    [Unbuilt] public static void Play(SpriteRenderer sr, Harm harm, Vector2 hitAt) { }

    /// <summary>The pictures that make up a body.</summary>
    [Unbuilt] public static void Layers(Component body, List<SpriteRenderer> into) { }

    /// <summary>How big effects on a body of this size are.</summary>
    [Unbuilt] public static float Scale(float w, float h) => 1;
}
