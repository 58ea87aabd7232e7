namespace Tarnwel;

/// <summary>The measures of the derelict, in pixels from its middle.</summary>
public static class DerelictKit
{
    /// <summary>A picture on the far or the middle plane behind the wreck.</summary>
    /// <param name="Off">Pixels from the derelict's middle to the picture's while the view is centred on it.</param>
    public readonly record struct Piece(int Plane, int Frame, float Off, bool Flip = false)
    {
        public string Sheet => Plane == FAR ? "derelict_far" : "derelict_junk";
        public float Width => Plane == FAR ? 240 : 160;
    }

    public const float Width = 1500;
    const int FAR = LocationLayers.FAR, MID = LocationLayers.MID;

    /// <summary>Places where the wreck still smoulders. DerelictHull in tools/art paints smoking heaps there.</summary>
    public static readonly Vector2[] Smokes = [new(-4, 2), new(307, 2), new(592, 2), new(-304, 2)];

    public static readonly Piece[] Pieces =
    [
        new(FAR, 1,  -717, Flip: true),
        new(FAR, 5,  -496, Flip: true),
        new(FAR, 6,  -233),
        new(FAR, 0,  4,    Flip: true),
        new(FAR, 9,  279,  Flip: true),
        new(FAR, 4,  472),
        new(FAR, 7,  741,  Flip: true),
        new(MID, 14, -703),
        new(MID, 4,  -596),
        new(MID, 16, -519),
        new(MID, 10, -391),
        new(MID, 6,  -304),
        new(MID, 3,  -204),
        new(MID, 19, -108),
        new(MID, 20, -16),
        new(MID, 22, 93),
        new(MID, 25, 231),
        new(MID, 26, 280),
        new(MID, 7,  398),
        new(MID, 21, 521),
        new(MID, 23, 629),
        new(MID, 11, 732),
    ];
}
