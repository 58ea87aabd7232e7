namespace Tarnwel;

// The burst's light: rays behind the tree, and rings that spread around its crown and over the land once its vents are blue.
public partial class Oxygen
{
    /// <summary>
    /// Number of rings in the air, and of those on the ground. AT_ONCE: how many of each there are at the same time at most;
    /// OxygenRings.glsl has room for as many.
    /// </summary>
    const int RINGS = 5, GROUND_RINGS = 3, AT_ONCE = 2;

    /// <summary>A ring lasts for 1 / RING_HASTE of the time from BlueAt to the end of the ceremony.</summary>
    const float RING_HASTE = 2.6f;

    /// <summary>Radius with which a ring starts, and what it gains in the air and on the ground, in radii of the crown.</summary>
    const float RING_FROM = 0.5f, RING_GROWS = 0.95f, GROUND_GROWS = 1.7f;

    /// <summary>
    /// Length of the rays, in radii of the crown. RAY_SPEED: widths of a ray by which they turn in a second, for each turn of the
    /// whirl that is set.
    /// </summary>
    const float RAYS = 2.3f, RAY_SPEED = 0.055f;

    /// <summary>Pixels: width and height of the space in which rings and rays are drawn.</summary>
    const float LIGHT_W = 1000, LIGHT_H = 400;

    static readonly int RingsId = Shaders.Id("_Rings"), HalfId = Shaders.Id("_Half"), BurstId = Shaders.Id("_Burst"),
        TurnId = Shaders.Id("_Turn");

    /// <summary>Of each ring: its middle, its radius, and how much of it is left, from 1 to 0.</summary>
    readonly Vector4[] rings = new Vector4[2 * AT_ONCE];

    /// <summary>The halves of the rings that pass behind the tree, with the rays, and those in front.</summary>
    SpriteRenderer farLight, nearLight;

    void DrawRings()
    {
        if (passed < BurstAt) return;
        if (!farLight.Lives())
        {
            farLight = LightLayer("light_far", BehindTree, half: 1);
            nearLight = LightLayer("light_near", FRONT - 1, half: -1);
            nearLight.Object.Scale = new(LIGHT_W, crown.Y);
        }
        farLight.Enabled = nearLight.Enabled = passed < 1;
        if (passed >= 1) return;
        float age = (passed - BlueAt) / Math.Max(1 - BlueAt, 0.05f);
        Array.Clear(rings);
        for (int i = 0; i < RINGS; i++) AddRing(i, crown, age - i / (float)RINGS, RING_GROWS);
        for (int i = 0; i < GROUND_RINGS; i++)
            AddRing(i, new(crown.X, 0), age - i / (float)GROUND_RINGS, GROUND_GROWS);
        farLight.Values.Set(RingsId, rings);
        nearLight.Values.Set(RingsId, rings);
        farLight.Values.Set(BurstId, new Vector4(crown, RAYS * crownR, Power));
        farLight.Values.Set(TurnId, RAY_SPEED * Cfg.oxySpin * passed * Life);
    }

    /// <param name="age">Time since the ring began, as a share of that from BlueAt to the end of the ceremony.</param>
    void AddRing(int i, Vector2 middle, float age, float grows)
    {
        age *= RING_HASTE;
        if (age is <= 0 or >= 1) return;
        float radius = (RING_FROM + grows * Ease.OutQuad(age)) * crownR * SpreadK;
        int slot = i % AT_ONCE + (middle.Y > 0 ? 0 : AT_ONCE);
        rings[slot] = new(middle, radius, 1 - age * age);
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
