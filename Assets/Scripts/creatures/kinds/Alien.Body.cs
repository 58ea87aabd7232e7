namespace Tarnwel;

// The size of an alien, which depends on its parts.
public abstract partial class Alien
{
    /// <summary>Values of <see cref="Front"/> and <see cref="Size"/>; −1 until they are measured.</summary>
    float front = -1, size = -1;

    /// <summary>The alien's three pictures, and where their pivots are, in pixels from its place.</summary>
    (Sprite Picture, Vector2 At)[] Parts =>
    [
        (Tex.One(chassisPart.Sheet), default), (Tex.One(bodyPart.Sheet), Kind.BodyMount), (Tex.One(Kind.Head), Kind.HeadMount),
    ];

    protected override float Front => front >= 0 ? front : front = Reach(right: true);
    protected override float MeasureWidth() => Reach(right: true) + Reach(right: false);

    /// <summary>Pixels from the alien's place to its outermost painted pixel, in front of it (right) or behind it.</summary>
    float Reach(bool right) => Parts.Max(part => InkAhead(part.Picture, right) + (right ? part.At.X : -part.At.X));

    public override float Size => size >= 0 ? size : size = MeasureSize();

    /// <summary>The area of the box around the alien's three pictures, in pixels.</summary>
    float MeasureSize()
    {
        var boxes = Parts.Where(part => part.Picture.Lives())
            .Select(part => (Low: part.At - part.Picture.PivotPixels, part.Picture.Rect.Size)).ToArray();
        if (boxes.Length == 0) return 0;
        var low = boxes.Select(box => box.Low).Aggregate(Vector2.Min);
        var extent = boxes.Select(box => box.Low + box.Size).Aggregate(Vector2.Max) - low;
        return extent.X * extent.Y;
    }
}
