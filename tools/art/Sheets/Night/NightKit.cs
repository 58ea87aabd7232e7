namespace Tarnwel.Art;

/// <summary>What the creatures of the night share.</summary>
static class NightKit
{
    /// <summary>Bone: horns and beaks. Mask: masks and claws, bright enough to be seen in the dark.</summary>
    public static readonly Skin Bone = SkinOf(CreatureRamps.Pale).Lightened(.2f),
        Mask = SkinOf(CreatureRamps.Pale).Lightened(.4f);

    /// <summary>The plain skin of these colours, for patterns to be added.</summary>
    public static Skin SkinOf(Ramp ramp) => ramp;

    /// <summary>A place that a limb leads through, and how thick it is there.</summary>
    public static (float, float, float) Knot(Vector2 place, float radius) => (place.X, place.Y, radius);
}
