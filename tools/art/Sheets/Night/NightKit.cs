namespace Tarnwel.Art;

/// <summary>What the creatures of the night share.</summary>
static class NightKit
{
    /// <summary>Horns and beaks; and masks and claws, which must not drown at night.</summary>
    public static readonly Skin Bone = Of(BornRamps.Pale).Bright(.2f), Mask = Of(BornRamps.Pale).Bright(.4f);

    public static Skin Of(Ramp ramp) => ramp;

    /// <summary>A knot of a limb.</summary>
    public static (float, float, float) At(Vector2 place, float radius) => (place.X, place.Y, radius);
}
