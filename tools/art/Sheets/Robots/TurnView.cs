using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// How a chassis is seen in one frame of its turn. It turns its front towards the viewer, from the right to the left; in the
/// middle frame one looks at it from the front. Along a chassis count pixels from its middle to its front, across it pixels
/// towards the viewer.
/// </summary>
readonly record struct TurnView(int Frame)
{
    /// <summary>Frames of a turn; each has turned on by 30 degrees.</summary>
    public const int Frames = 5;

    /// <summary>The view of a chassis that doesn't turn.</summary>
    public static readonly TurnView Side = new(-1);

    float Angle => (Frame + 1) * MathF.PI / (Frames + 1);

    /// <summary>Share of its length that a side of the chassis still shows.</summary>
    public float Wide => MathF.Abs(MathF.Cos(Angle));

    /// <summary>Whether one sees the chassis from the front alone.</summary>
    public bool Frontal => Frame == Frames / 2;

    /// <summary>Pixels from the picture's middle to a point of the chassis, to the right.</summary>
    public float X(float along, float across) =>
        along * MathF.Cos(Angle) - across * MathF.Sin(Angle) * (Frame <= Frames / 2 ? 1 : -1);

    /// <summary>A part that is drawn as from the side, seen obliquely.</summary>
    public Form Seen(Form side, float across)
    {
        // After the middle frame one looks at the other side, whose front is on the left.
        float wide = Math.Max(Wide, .06f), x = X(0, across), way = Frame > Frames / 2 ? -1 : 1;
        var normalAt = side.NormalAt;
        float left = Math.Min(side.Min.X * way, side.Max.X * way), right = Math.Max(side.Min.X * way, side.Max.X * way);
        return new(V(left * wide + x, side.Min.Y), V(right * wide + x, side.Max.Y),
            p => normalAt(V((p.X - x) / wide * way, p.Y)) is { } n ? new Vector3(n.X * way, n.Y, n.Z) : null);
    }

    /// <summary>A part that is as thick as from "far" to "near" across the chassis, seen obliquely.</summary>
    public Form Thick(Form side, float far, float near)
    {
        var view = this;
        int steps = (int)MathF.Ceiling(MathF.Abs(X(0, near) - X(0, far)) * 1.5f) + 1;
        return Union([.. Enumerable.Range(0, steps + 1).Select(i => view.Seen(side, float.Lerp(far, near, i / (float)steps)))]);
    }
}
