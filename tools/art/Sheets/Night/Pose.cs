namespace Tarnwel.Art;

/// <summary>
/// A canvas on which a part of a creature is painted at rest, and comes out moved and turned. Faces keep their pixels:
/// they only go to their new place.
/// </summary>
readonly record struct Pose(Canvas Canvas, Matrix3x2 Place)
{
    public static implicit operator Pose(Canvas c) => new(c, Matrix3x2.Identity);

    /// <summary>
    /// The pose with the part moved by whole pixels, along its axes as they are turned so far. An unturned part keeps all its
    /// pixels.
    /// </summary>
    public Pose Moved(float x, float y) => this with { Place = Matrix3x2.CreateTranslation(Vector2.Round(new(x, y))) * Place };

    /// <summary>The pose with the part turned around one of its points: radians, counter-clockwise.</summary>
    public Pose Turned(float x, float y, float angle) => this with { Place = Matrix3x2.CreateRotation(angle, new(x, y)) * Place };

    /// <summary>Where a point of the part comes to lie on the canvas.</summary>
    public Vector2 OnCanvas(float x, float y) => Vector2.Transform(new(x, y), Place);

    /// <summary>This and what follows paint like the methods of Canvas with the same names, but moved and turned.</summary>
    public void Grow(Mass mass, Skin skin, float seamless = Canvas.Unrooted, Relief relief = Relief.Strong) =>
        Canvas.Grow(Put(mass), skin, seamless: seamless, relief);

    public void Eye(float x, float y, float r, float ember, float lid = 0, float slant = 0, Vector2 pupil = default)
    {
        var at = Snapped(x, y);
        Canvas.Eye(at.X, at.Y, r, ember, lid, slant, pupil);
    }

    public void Maw(Mass mouth, float x, float y, float reach) => Canvas.Maw(Put(mouth), OnCanvas(x, y).X, OnCanvas(x, y).Y, reach);

    /// <summary>Teeth, or the claws of a foot.</summary>
    public void Teeth(float x, float y, float step, float slope, params int[] lengths)
    {
        var at = Snapped(x, y);
        Canvas.Teeth(at.X, at.Y, step, slope + Place.M12 / Place.M11, lengths);
    }

    public void Face(int x, int y, params string[] rows)
    {
        var half = new Vector2(rows[0].Length, rows.Length) / 2;
        var at = Vector2.Round(Snapped(x + half.X, y + half.Y) - half);
        Canvas.Face((int)at.X, (int)at.Y, rows);
    }

    public void Stroke(Ramp ramp, int tone, params (float X, float Y)[] knots)
    {
        var pose = this;
        Canvas.Stroke(ramp, tone, [.. knots.Select(k => pose.OnCanvas(k.X, k.Y)).Select(at => (at.X, at.Y))]);
    }

    public void Glow(float x, float y, float lightScale) => Canvas.Glow(OnCanvas(x, y).X, OnCanvas(x, y).Y, lightScale);

    /// <summary>The point's new place, rounded so that it has moved by whole pixels.</summary>
    Vector2 Snapped(float x, float y) => new Vector2(x, y) + Vector2.Round(OnCanvas(x, y) - new Vector2(x, y));

    Mass Put(Mass mass)
    {
        var there = Place;
        Matrix3x2.Invert(there, out var back);
        Vector2[] box = [mass.Min, mass.Max, new(mass.Min.X, mass.Max.Y), new(mass.Max.X, mass.Min.Y)];
        var corners = Array.ConvertAll(box, p => Vector2.Transform(p, there));
        return new(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max), p =>
        {
            var spot = mass.SpotAt(Vector2.Transform(p, back));
            return spot with { Facing = Vector2.TransformNormal(spot.Facing, there) };
        });
    }
}
