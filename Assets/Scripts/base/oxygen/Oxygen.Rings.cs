namespace Tarnwel;

// The burst's light: rays behind the tree, and rings that spread around its crown and over the land once its vents are blue.
public partial class Oxygen
{
    /// <summary>Number of rings in the air, and of those on the ground. OxygenRings.glsl has room for as many.</summary>
    const int RINGS = 5, GROUND_RINGS = 3;

    /// <summary>A ring lasts for 1 / RING_HASTE of the time from BlueAt to the end of the ceremony.</summary>
    const float RING_HASTE = 2.6f;

    /// <summary>Radius with which a ring starts, and what it gains in the air and on the ground, in radii of the crown.</summary>
    const float RING_FROM = 0.5f, RING_GROWS = 0.95f, GROUND_GROWS = 1.7f;

    /// <summary>Length of the rays, in radii of the crown, and turns of a ray's width that they make in a second.</summary>
    const float RAYS = 2.3f, RAY_SPEED = 0.12f;

    /// <summary>Pixels: width and height of the space in which rings and rays are drawn.</summary>
    const float LIGHT_W = 2000, LIGHT_H = 500;

    static readonly int RingsId = Shaders.Id("_Rings"), HalfId = Shaders.Id("_Half"), BurstId = Shaders.Id("_Burst"),
        TurnId = Shaders.Id("_Turn");

    /// <summary>Of each ring: its middle, its radius, and how much of it is left, from 1 to 0.</summary>
    readonly Vector4[] rings = new Vector4[RINGS + GROUND_RINGS];

    /// <summary>The halves of the rings that pass behind the tree, with the rays, and those in front.</summary>
    SpriteRenderer farLight, nearLight;

    void DrawRings()
    {
        if (passed < BurstAt) return;
        if (!farLight.Lives())
        {
            farLight = LightLayer("light_far", BehindTree, half: 1);
            nearLight = LightLayer("light_near", FRONT - 1, half: -1);
        }
        farLight.Enabled = nearLight.Enabled = passed < 1;
        if (passed >= 1) return;
        float age = (passed - BlueAt) / Math.Max(1 - BlueAt, 0.05f);
        for (int i = 0; i < RINGS; i++) rings[i] = Ring(crown, age - i / (float)RINGS, RING_GROWS);
        for (int i = 0; i < GROUND_RINGS; i++)
            rings[RINGS + i] = Ring(new(crown.X, 0), age - i / (float)GROUND_RINGS, GROUND_GROWS);
        farLight.Values.Set(RingsId, rings);
        nearLight.Values.Set(RingsId, rings);
        farLight.Values.Set(BurstId, new Vector4(crown, RAYS * crownR, Power));
        farLight.Values.Set(TurnId, RAY_SPEED * passed * Life);
    }

    /// <param name="age">Time since the ring began, as a share of that from BlueAt to the end of the ceremony.</param>
    Vector4 Ring(Vector2 middle, float age, float grows)
    {
        age *= RING_HASTE;
        float radius = (RING_FROM + grows * Ease.OutQuad(age)) * crownR * SpreadK;
        return new(middle, radius, age is > 0 and < 1 ? 1 - age * age : 0);
    }

    SpriteRenderer LightLayer(string name, int order, int half)
    {
        var layer = Object.AddSprite(name, Assets.Load<Material>("Materials/OxygenRings"), order, P.RectSprite);
        layer.Object.Position = new(crown.X - LIGHT_W / 2, 0);
        layer.Object.Scale = new(LIGHT_W, LIGHT_H);
        layer.Values.Set(HalfId, (float)half);
        return layer;
    }
}
