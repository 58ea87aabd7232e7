namespace Tarnwel;

/// <summary>
/// The light that shots throw on fighters and on the ground. All shots share a few lamps, since lights are costly. A lamp shines
/// for one frame, so a longer flash calls Shine in every frame. Shots far from all views get none.
/// </summary>
public sealed class ShotLights : Component
{
    /// <summary>Number of lamps.</summary>
    const int MOST = 8;

    /// <summary>Distance from the nearest view's middle beyond which a shot isn't lit; 1 is half the view's width.</summary>
    const float FAR = 2;

    /// <summary>Share of the light that is left by day, when the sun outshines it.</summary>
    const float BY_DAY = 0.15f;

    /// <summary>Radius of the glow in the air around a shot, as a share of its light's reach.</summary>
    const float RINGS = 0.16f;

    public static ShotLights I;

    readonly Light2D[] lamps = new Light2D[MOST];

    /// <summary>Number of lamps that shots have taken in this frame.</summary>
    int asked;

    /// <summary>Number of lamps that are on.</summary>
    int lit;

    protected override void OnWake()
    {
        I = this;
        for (int i = 0; i < MOST; i++)
        {
            lamps[i] = World.MakeLight(Object, default, intensity: 0, Color.White, scale: 1, managed: false);
            lamps[i].Enabled = false;
        }
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    /// <summary>Lights up the surroundings of a shot for this frame.</summary>
    /// <param name="power">Strength of the light at night; by day it is weaker.</param>
    /// <param name="reach">Radius of the light in pixels.</param>
    /// <param name="ahead">Offset from the shot to the middle of its light.</param>
    public static void Shine(Vector2 at, Color color, float power, float reach, Vector2 ahead = default)
    {
        if (!I.Lives() || power <= 0.01f || World.ViewDistance(at.X) > FAR * World.I.ViewHalf) return;
        Flash.Rings(at, RINGS * reach, color, Entity.ORDER_SHOT - 2, power);
        if (I.asked < MOST) I.Light(I.lamps[I.asked++], at + ahead, color, power, reach);
    }

    void Light(Light2D lamp, Vector2 at, Color color, float power, float reach)
    {
        (lamp.Color, lamp.OuterRadius) = (color, reach);
        lamp.Intensity = power * Maths.Lerp(BY_DAY, 1, LightCore.Dark(at.X));
        lamp.Object.Position = at;
    }

    protected override void OnLate()
    {
        for (int i = 0; i < Math.Max(asked, lit); i++) lamps[i].Enabled = i < asked;
        (lit, asked) = (asked, 0);
    }
}
