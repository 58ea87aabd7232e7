namespace Tarnwel;

// Its pictures: order, colour, visibility, and what they cover.
public sealed partial class Rig
{
    [Unbuilt] public bool Visible { set { } }
    [Unbuilt] public bool PilotShown { set { } }

    /// <summary>The picture of a rig that is drawn as a whole, or none.</summary>
    [Unbuilt] public SpriteRenderer WholeRenderer => null;

    [Unbuilt] public void SetOrder(int order) { }
    [Unbuilt] public void Tint(Color c) { }

    /// <summary>The glass in a seat's colour.</summary>
    [Unbuilt] public void Paint(int glass) { }

    /// <summary>The shown layers, or only those that touch the ground.</summary>
    [Unbuilt] public void Layers(List<SpriteRenderer> into, bool legs) { }

    /// <summary>What sinks into sand.</summary>
    [Unbuilt] public IReadOnlyList<SpriteRenderer> Low => [];

    /// <summary>What the layers cover, without their clear edges.</summary>
    [Unbuilt] public Rect? Box(bool legs) => null;

    /// <summary>The top of the highest layer; not a number without one.</summary>
    [Unbuilt] public float Crown => float.NaN;

    /// <summary>Part 0 is the body, 1 the head, 2 the chassis.</summary>
    [Unbuilt] public SpriteRenderer PartRenderer(int part) => null;

    /// <summary>Part 0 is the head, 1 the body, 2 the chassis.</summary>
    [Unbuilt] public Vector2 PartAt(int part) => default;

    /// <summary>Part 0 is the head, 1 the body, 2 the chassis.</summary>
    [Unbuilt] public void HidePart(int part, bool hide) { }

    /// <summary>Moves body and head aside; they glide back.</summary>
    [Unbuilt] public void NudgeShown(Vector2 d) { }
}
