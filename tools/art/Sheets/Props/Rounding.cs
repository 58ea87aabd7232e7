namespace Tarnwel.Art;

/// <summary>
/// Gives any outline the shading of a round body with the radius r. A larger radius than the outline's makes it look flatter.
/// </summary>
static class Rounding
{
    /// <summary>The shading of an upright drum, whose axis is at x.</summary>
    public static Form AsDrum(this Form form, float x, float r) => form.Carved(q => -(q.X - x) * (q.X - x) / r * .75f);

    /// <summary>The shading of a lying drum, whose axis is at the height y.</summary>
    public static Form AsRoll(this Form form, float y, float r) => form.Carved(q => -(q.Y - y) * (q.Y - y) / r * .75f);
}
