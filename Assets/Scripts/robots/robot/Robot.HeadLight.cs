namespace Tarnwel;

// The light that every robot carries on its head, thrown down to the ground.
public partial class Robot
{
    /// <summary>Brightness of the light.</summary>
    const float HEAD_LIGHT_POWER = 0.9f;

    /// <summary>Pixels from the place where the head sits up to the light.</summary>
    const float HEAD_LIGHT_Y = 5;

    /// <summary>Pixels: width of a gunner's light on the ground, and how far each light shines below the ground.</summary>
    const float BEAM_FOOT = 84, BEAM_BELOW = 3;

    /// <summary>Minimum height of the light's picture in pixels.</summary>
    const float LEAST_HEIGHT = 20;

    /// <summary>Pixels: height of all light pictures and width of a gunner's, and width of the other robots'.</summary>
    const int BEAM_TEX = 64, REACH_TEX = 96;

    /// <summary>Pictures of the gunners' light, and of the other robots'.</summary>
    [Lasting(Because.ASSET)] static Sprite beamCookie, reachCookie;

    void MakeHeadLight()
    {
        // Its picture gives the light its shape and reach, so width and range don't count.
        headLight = LightCore.Flood(Object, default, angle: 0, width: 360, range: 0, HEAD_LIGHT, HEAD_LIGHT_POWER, robot: true);
        headLight.Kind = LightKind.Sprite;
        headLight.Cookie = BeamCookie();
    }

    void PlaceHeadLight()
    {
        if (!headLight.Lives() || rig == null) return;
        var light = headLight.Object;
        if (light.Active == Sheltered) light.Active = !Sheltered;
        if (Sheltered) return;
        bool gunner = Job == Role.Gunner;
        var at = new Vector2(headJoint.X * facing, headJoint.Y + HEAD_LIGHT_Y + rig.Bobbed) + rig.Raise;
        headLight.Cookie = gunner ? BeamCookie() : ReachCookie();
        light.LocalPosition = at;
        float wide = BEAM_FOOT / BEAM_TEX;
        light.Scale = new(gunner ? wide : wide * facing, Math.Max(LEAST_HEIGHT, at.Y + BEAM_BELOW) / BEAM_TEX);
    }

    /// <summary>Returns the gunners' light: a cone that grows wider and softer on its way down.</summary>
    internal static Sprite BeamCookie() => beamCookie ??= Cookie("robot_beam", BEAM_TEX, 0.5f, (u, t) => Cone(u, t, 0.2f + 0.8f * t));

    /// <summary>Returns the other robots' light, which shines farther ahead than behind.</summary>
    static Sprite ReachCookie() => reachCookie ??= Cookie("robot_reach", REACH_TEX, 1 / 3f, (u, t) =>
        Cone(u, t, t * (u >= 0 ? 1.85f : 0.85f) + 0.15f) * (1 - 0.3f * Maths.Clamp01(u - 1)));

    /// <summary>
    /// Returns how bright a light is at u and t: softer at its edges, fainter further down. half: half its width on that row.
    /// </summary>
    static float Cone(float u, float t, float half) =>
        (1 - 0.55f * t) * Maths.Clamp01((1 - t) / 0.2f) * Ease.Smooth((half - Math.Abs(u)) / (0.05f + 0.45f * half));

    /// <summary>
    /// Paints a light that hangs at the top of its picture. "light" gets u, the distance sideways as a multiple of half the
    /// height, and t, the way down from 0 to 1.
    /// </summary>
    /// <param name="pivot">Where the light hangs, as a share of the picture's width.</param>
    static Sprite Cookie(string name, int width, float pivot, Func<float, float, float> light) =>
        Sprite.Painted(name, width, BEAM_TEX, new(pivot, 1), (x, y) =>
        {
            float k = light(((x + 0.5f) / width - pivot) * 2 * width / BEAM_TEX, 1 - (y + 0.5f) / BEAM_TEX);
            return new Color(k, k, k, k);
        }, Filtering.Smooth);
}
