namespace Tarnwel;

// Twisters of a thick storm: one far off on the horizon, and one that walks over the map and tosses whom it meets.
public partial class Duststorm
{
    const int ORDER_TWISTER_FAR = -33, ORDER_TWISTER_NEAR = 3192;

    /// <summary>Share of the camera's movement by which the far twister shifts on the screen.</summary>
    const float FAR_PAR = 0.1f;

    /// <summary>Height of the far twister's foot.</summary>
    const float FAR_BASE = 30;

    /// <summary>Seconds in which a twister appears or fades.</summary>
    const float TWISTER_FADE = 2.5f;

    /// <summary>Pixels to each side of its foot within which it tosses walkers and robots into the air.</summary>
    const float TOSS_HALF = 3;

    /// <summary>Volume of the far twister, where 1 is that of the near one.</summary>
    const float FAR_VOICE = 0.35f;

    /// <summary>Values of the shader StormTwister.glsl, which tells what _A and _B hold.</summary>
    static readonly int AId = Shaders.Id("_A"), BId = Shaders.Id("_B"), FadeId = Shaders.Id("_Fade");

    sealed class Twister
    {
        public bool Near, Leaving;

        /// <summary>Place: in the world for a near twister, on the horizon for a far one.</summary>
        public float X;

        /// <summary>Direction (−1 or 1), and pixels per second in full wind.</summary>
        public float Dir, Speed;

        /// <summary>Seconds for which the twister has turned, and the random number that shapes it.</summary>
        public float Spin, Seed;

        /// <summary>Half its width at the top, and pixels by which it sways.</summary>
        public float Wide, Amp;

        /// <summary>Opacity, 0 to 1.</summary>
        public float Fade;
        public SpriteRenderer Quad;

        /// <summary>Pixels from the middle of every view at which a far twister is shown.</summary>
        public float Aside;

        /// <summary>World x of the twister's foot.</summary>
        public float Foot => MiddleAt(0);

        /// <summary>
        /// World x of the twister's middle, which sways, from its foot (0) to its top (1). StormTwister.glsl draws it by the same
        /// formula.
        /// </summary>
        public float MiddleAt(float up) => X + Amp * (0.3f + 0.7f * up) * Maths.Sin(Seed - 1.2f * Spin + 4 * up);
    }

    readonly List<Twister> twisters = [];

    /// <summary>Seconds until the next far and the next near twister; negative before they are drawn at random.</summary>
    float farWait = -1, nearWait = -1;

    void Twisters(World world, float wind, float dust, float dt)
    {
        // While everybody is inside, no twister comes, and those that are there fade.
        bool active = Thick(dust) && !frontHide;
        if (farWait < 0) farWait = SharedRandom.Range(4f, 12f);
        if (nearWait < 0) nearWait = Wait(Cfg.twisterNearMin, Cfg.twisterNearMax);
        if (active)
        {
            float dir = Maths.Side(wind);
            if (Comes(ref farWait, near: false, dt))
                farWait = Raise(world, near: false, dir) ? Wait(Cfg.twisterFarMin, Cfg.twisterFarMax) : 1;
            if (Comes(ref nearWait, near: true, dt))
                nearWait = Raise(world, near: true, dir) ? Wait(Cfg.twisterNearMin, Cfg.twisterNearMax) : 1;
        }
        float light = 0.35f + 0.65f * Maths.Clamp01(world.Daylight);
        for (int i = twisters.Count - 1; i >= 0; i--)
        {
            var twister = twisters[i];
            Walk(world, twister, active, wind, dt);
            if (twister.Leaving && twister.Fade <= 0)
            {
                twister.Quad.Object.Discard();
                twisters.RemoveAt(i);
            }
            else Show(world, twister, light, dt);
        }
        Sprays(light, dt);
    }

    static float Wait(float least, float most) => SharedRandom.Range(Math.Max(least, 5), Math.Max(least + 1, most));

    /// <summary>Counts down and returns whether a twister comes now. One of its kind that is there must be fading.</summary>
    bool Comes(ref float wait, bool near, float dt)
    {
        wait = Math.Max(0, wait - dt);
        if (wait > 0) return false;
        foreach (var twister in twisters)
            if (twister.Near == near && !twister.Leaving) return false;
        return true;
    }

    /// <summary>Adds a twister just out of sight, on the side that the wind comes from.</summary>
    bool Raise(World world, bool near, float dir)
    {
        if (Assets.Load<Material>("Materials/StormTwister") is not { } material)
        {
            Log.Error("Ураган: нет материала Materials/StormTwister");
            return false;
        }
        float size = SharedRandom.Range(0.45f, 1.8f);
        float wide = size * (near ? Math.Max(Cfg.twisterNearWide, 8) : Math.Max(Cfg.twisterFarWide, 2));
        twisters.Add(new()
        {
            Near = near, Dir = dir, Seed = SharedRandom.Range(0f, 100f), Wide = wide,
            Amp = (near ? 26 : 9) * (0.6f + 0.4f * size),
            Speed = near ? Math.Max(Cfg.twisterNearSpeed, 5) : Math.Max(0.3f * Cfg.twisterNearSpeed, 2),
            X = Middle(world, near) - (world.ViewHalf + wide + 80) * dir,
            Quad = Quad(near ? "StormTwisterNear" : "StormTwisterFar", material, near ? ORDER_TWISTER_NEAR : ORDER_TWISTER_FAR),
        });
        Log.Info("Ураган: смерч " + (near ? "близкий" : "дальний"));
        return true;
    }

    /// <summary>
    /// The middle of the view, measured like the X of a near or of a far twister. While one of two players is in space, a near
    /// twister comes to the other one.
    /// </summary>
    float Middle(World world, bool near) => near ? frames[0].X : FAR_PAR * world.CameraX;

    /// <summary>Whether the twister is out of sight for good. A near one can be in either player's view.</summary>
    bool Passed(World world, Twister twister)
    {
        if (!twister.Near) return Passed(twister, Middle(world, near: false), world.ViewHalf);
        for (int i = 0; i < nv; i++)
            if (!Passed(twister, frames[i].X, frames[i].HalfW)) return false;
        return true;
    }

    /// <summary>Whether a twister has passed a view, or is so far behind it that whoever it was coming to has gone.</summary>
    static bool Passed(Twister twister, float middle, float half)
    {
        float ahead = twister.Dir * (twister.X - middle), reach = half + twister.Wide + 120;
        return ahead > reach || ahead < -2 * reach;
    }

    void Walk(World world, Twister twister, bool active, float wind, float dt)
    {
        twister.X += Math.Max(Math.Abs(wind), 0.3f) * twister.Dir * twister.Speed * dt;
        twister.Spin += dt;
        twister.Leaving |= !active || Passed(world, twister);
        twister.Fade = Maths.Toward(twister.Fade, twister.Leaving ? 0 : 1, dt / TWISTER_FADE);
        if (twister.Near && twister.Fade > 0.5f) TwisterToss.Sweep(twister.Foot, TOSS_HALF);
    }

    void Show(World world, Twister twister, float light, float dt)
    {
        twister.Quad.Enabled = true;
        var values = twister.Quad.Material.Values;
        values.Set(ColorId, (veil * light).WithAlpha(1));
        twister.Aside = twister.X - FAR_PAR * world.CameraX;
        Place(twister, world.CameraX);
        float cover = twister.Near ? 1 : Maths.Clamp01(Cfg.twisterFarCover);
        // Read as _B by StormTwister.glsl. "cover" makes far twisters fainter; appearing and fading are in _Fade.
        values.Set(BId, new Vector4(twister.Amp, twister.Spin, twister.Seed, cover));
        if (twister.Near && twister.Fade > 0.2f) Kick(twister.Foot, twister.Fade, dt);
        // Every view shows the far twister at the same place. It is heard where the rest of the weather is.
        float fade = twister.Fade * world.RainShareHeard();
        if (twister.Near) Sfx.Hold(twister.Quad, "storm_twister", twister.X, fade);
        else Sfx.Hold(twister.Quad, "storm_twister", world.WeatherX + twister.Aside, FAR_VOICE * fade);
    }

    /// <summary>Puts a twister where the current view shows it, and lets it reach up beyond that view's upper edge.</summary>
    static void Place(Twister twister, float camX)
    {
        var (quad, eye) = (twister.Quad, World.I.ViewCam);
        float x = twister.Near ? twister.X : camX + twister.Aside, sky = eye.Object.Position.Y + eye.HalfHeight + 40;
        var (low, high) = twister.Near ? (-2, sky) : (FAR_BASE, 0.95f * sky);
        quad.Object.Position = new(x, (low + high) / 2);
        // Wide enough for the funnel wherever it sways.
        quad.Object.Scale = new(2 * (twister.Wide + 1.9f * twister.Amp + 12), high - low + 4);
        // Its middle, foot, top and half width.
        quad.Material.Values.Set(AId, new Vector4(x, low, high, twister.Wide));
        // Twisters hang from the clouds that bring the rain: a flight leaves both below.
        quad.Material.Values.Set(FadeId, twister.Fade * World.StormSeen);
    }
}
