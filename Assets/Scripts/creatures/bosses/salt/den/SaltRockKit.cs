namespace Tarnwel;

/// <summary>The pieces from which the salt den is put together, for each end of the map.</summary>
public static partial class SaltRockKit
{
    /// <summary>The den's width in pixels. The left den is the right one mirrored within it.</summary>
    public const float Mirror = 505;

    /// <summary>Pixels from the den's front edge to the place where the glowing creature begins.</summary>
    const float HOME = 153.9f;

    /// <param name="Home">HOME, but from the den's left edge.</param>
    /// <param name="Pieces">The pieces, from back to front.</param>
    public sealed record Side(string Sheet, float Home, Piece[] Pieces);

    /// <summary>A rectangle of the sheet, and where its lower left corner stands from the den's left edge.</summary>
    /// <param name="RootDx">The crystal's root, from that corner.</param>
    /// <param name="Angle">Radians by which it leans to the right.</param>
    /// <param name="Length">Pixels from root to tip; 0 for a flat layer.</param>
    /// <param name="Phase">When in the common rhythm the crystal glints, from 0 to 1.</param>
    public readonly record struct Piece(
        int RectX, int RectY, int W, int H, int X, int Y, float RootDx, float RootDy, float Angle, float Length, float Phase)
    {
        public bool IsCrystal => Length > 0;
        public Rect Cut => new(RectX, RectY, W, H);
        public Vector2 Root => new(X + RootDx, Y + RootDy);
        public Vector2 Axis => new(Maths.Sin(Angle), Maths.Cos(Angle));
    }

    public static readonly Side Right = new("salt_rock", HOME, RightPieces());
    public static readonly Side Left = new("salt_rock_l", Mirror - HOME, LeftPieces());
}
