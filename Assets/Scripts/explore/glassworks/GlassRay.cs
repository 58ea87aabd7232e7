namespace Tarnwel;

/// <summary>The sunbeam that one mirror throws. It ends on the lens, on the ground, or fades in the sky.</summary>
public sealed partial class GlassRay : Component
{
    public enum Hit { None, Lens, Ground }

    /// <summary>
    /// What the shader draws: the ray, the flare where it touches, a glint at a mirror, or the glow of the melting plug.
    /// </summary>
    public enum Mode { Beam, Flare, Glint, Melt }

    /// <summary>Brightness of the sun below which a mirror throws no ray.</summary>
    public const float DARK = 0.01f;

    /// <summary>Sorting orders of the ray and of what happens at its end.</summary>
    const int ORDER_SMOKE = 7051, ORDER_BEAM = 7052, ORDER_TOUCH = 7053, ORDER_SPARK = 7054;

    /// <summary>Half the ray's width in pixels.</summary>
    const float WID = 12;

    /// <summary>Radii in pixels of the flare at the ray's end, and of the glint at its mirror.</summary>
    const float TOUCH_R = 40, GLINT_R = 14;

    /// <summary>Pixels over which the ray ends softly on what it touches.</summary>
    const float END_FADE = 6;

    /// <summary>Pixels per second by which the ray grows.</summary>
    const float FLY = 1100;

    /// <summary>Depths at which the ray and the glints on its ends are drawn.</summary>
    const float BEAM_Z = -0.03f, TOUCH_Z = -0.035f;

    /// <summary>Opacity below which nothing is drawn.</summary>
    const float FAINTEST = 0.001f;

    /// <summary>Vertical part of a ray's direction, negative for down: only a ray below this value reaches the ground.</summary>
    const float LEVEL = -0.01f;

    [Lasting(Because.ASSET)] static Sprite pixel;

    SpriteRenderer beam, glint, touch;

    /// <summary>seen: the ray's opacity. power: how strongly it shines, sparks and smokes. Both 0 to 1.</summary>
    float seen = 1, power = 1;

    /// <summary>Pixels that the light has run from the mirror. It runs on after the ray has met something.</summary>
    float front;

    /// <summary>Seconds since the ray last struck the lens or the ground anew, for the flare there.</summary>
    float since;

    /// <summary>What the ray touches now, and where it ends.</summary>
    Hit hit;
    Vector2 end;

    /// <summary>What the ray is aimed at, whether or not it has got there.</summary>
    public Hit Aim { get; private set; }

    static Sprite Pixel => pixel = pixel.Alive() ?? PixelSparks.Pixel(new(0.5f, 0.5f));

    /// <summary>Makes a hidden square with its own copy of the rays' material.</summary>
    /// <param name="seed">Any number; squares with different ones flicker differently.</param>
    public static SpriteRenderer Quad(SceneObject parent, string name, int order, Mode mode, float seed)
    {
        var quad = PixelSparks.Make(parent, name, Pixel, order, mat: null);
        if (Assets.Load<Material>("Materials/GlassRay") is not { } shared) return quad;
        OwnedAssets.Hold(quad.Object, quad.Material = new(shared));
        quad.Material.Values.Set("_Mode", (float)mode);
        quad.Material.Values.Set("_Seed", seed);
        return quad;
    }

    /// <param name="dot">A soft disc, for the smoke.</param>
    public void Init(SceneObject parent, int seed, Sprite dot)
    {
        Object.SetParent(parent);
        beam = Quad(Object, "ray", ORDER_BEAM, Mode.Beam, 0.37f * seed);
        glint = Quad(Object, "glint", ORDER_TOUCH, Mode.Glint, 0.37f * seed);
        touch = Quad(Object, "touch", ORDER_TOUCH, Mode.Flare, 0.37f * seed);
        sparks = Sparks(Object, "spark", SPARKS, ORDER_SPARK, SPARK_GRAVITY);
        MakePuffs(dot);
    }

    public void Hide()
    {
        beam.Enabled = glint.Enabled = touch.Enabled = false;
        (front, hit, soundHit, Aim) = (0, Hit.None, Hit.None, Hit.None);
    }

    /// <param name="on">False to hide the ray; it grows anew from the mirror when it is next on.</param>
    /// <param name="deg">The ray's direction in degrees, counter-clockwise from the right.</param>
    /// <param name="sun">How bright the ray is, 0 to 1; there is none up to DARK.</param>
    /// <param name="pow">How strongly the ray shines, throws sparks and smokes, 0 to 1.</param>
    /// <param name="lensHit">Pixels from the lens's middle within which a ray strikes it.</param>
    /// <param name="vis">Opacity: 0 while every view shows the inside of a secret room.</param>
    public void Step(bool on, Vector2 from, float deg, float sun, float pow, Vector2 lens, float lensHit, float dt, float vis)
    {
        (seen, power) = (Maths.Clamp01(vis), Maths.Clamp01(pow));
        StepMotes(dt, sun);
        if (!on || sun <= DARK)
        {
            Hide();
            return;
        }
        var dir = Maths.Direction(deg * Maths.TO_RADIANS);
        float far = Math.Max(1, GameConfig.I.worldMap.glassRayFar);
        (Aim, float distance) = Trace(from, dir, lens, lensHit, far);
        front = Math.Min(front + FLY * dt, Math.Max(far, distance));
        float length = Math.Min(front, distance);

        var (before, prevEnd) = (hit, end);
        (hit, end) = (front >= distance ? Aim : Hit.None, from + length * dir);
        if (hit != Hit.None && hit != before) Burst(dir);
        TouchSound((end - prevEnd).Length(), dt);
        since += dt;
        Show(from, deg, length, Aim == Hit.None ? far : 0, seen * sun);
        if (hit != Hit.None) Scorch(dir, dt * sun * power);
    }

    /// <summary>Returns what a ray in this direction strikes, and how far away that is.</summary>
    static (Hit, float distance) Trace(Vector2 from, Vector2 dir, Vector2 lens, float lensHit, float far)
    {
        var way = lens - from;
        float ahead = dir.X * way.X + dir.Y * way.Y, aside = dir.X * way.Y - dir.Y * way.X;
        if (ahead > 0 && Math.Abs(aside) <= lensHit) return (Hit.Lens, way.Length());
        return dir.Y < LEVEL && from.Y > 0 ? (Hit.Ground, from.Y / -dir.Y) : (Hit.None, far);
    }

    /// <param name="far">Pixels from the mirror at which the ray has faded in the sky; 0 if it is aimed at something.</param>
    void Show(Vector2 from, float deg, float length, float far, float alpha)
    {
        beam.Enabled = glint.Enabled = seen > FAINTEST;
        touch.Enabled = beam.Enabled && hit != Hit.None;
        if (!beam.Enabled) return;

        var dir = Maths.Direction(deg * Maths.TO_RADIANS);
        var values = Put(beam, (from + end) / 2, BEAM_Z, new(length, 2 * WID), length, alpha);
        beam.Object.Angle = deg;
        values.Set("_Origin", new Vector4(from, 0, 0));
        values.Set("_Dir", new Vector4(dir, 0, 0));
        values.Set("_Wid", WID);
        values.Set("_Fade", hit == Hit.None ? 0 : END_FADE);
        values.Set("_Far", far);
        values.Set("_Clock", WorldTime.Now);

        Put(glint, from, TOUCH_Z, new(2 * GLINT_R), GLINT_R, alpha).Set("_Clock", WorldTime.Now);
        values = Put(touch, end, TOUCH_Z, new(2 * TOUCH_R), TOUCH_R, alpha);
        values.Set("_Since", since);
        values.Set("_Ground", hit == Hit.Ground ? 1f : 0);
    }

    /// <param name="length">Pixels: the ray's length, or the radius of a flare or a glint.</param>
    MaterialValues Put(SpriteRenderer quad, Vector2 at, float z, Vector2 size, float length, float alpha)
    {
        (quad.Object.Position, quad.Object.Z, quad.Object.Scale, quad.Color) = (at, z, size, Color.White.WithAlpha(alpha));
        MemoryPlank.ViewLayer(quad.Object, SunShafts.CLEAR_LAYER);
        var values = quad.Material.Values;
        values.Set("_Len", length);
        values.Set("_Power", power);
        return values;
    }
}
