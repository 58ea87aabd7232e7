namespace Tarnwel;

// Three layers of streaks. Each is a single rectangle over the whole view, whose material draws the drops.
public partial class Rain
{
    /// <summary>Pixels above the view at which streaks begin, so that none appears in sight.</summary>
    const float MARGIN = 24;

    /// <summary>Seconds until an empty layer is put away.</summary>
    const float LINGER = 4;

    /// <summary>Height at which streaks end: at the ground line, or far below the view.</summary>
    const float FLOOR_GROUND = 0, FLOOR_THROUGH = -10000;

    static readonly Color SKY_DAY = new(0.38f, 0.39f, 0.27f, 1);

    static readonly int
        TintId = Shaders.Id("_Tint"), LenId = Shaders.Id("_Len"), WideId = Shaders.Id("_Wide"), FallId = Shaders.Id("_Fall"),
        SpeedId = Shaders.Id("_Speed"), DensId = Shaders.Id("_Dens"), DensRateId = Shaders.Id("_DensRate"),
        TanId = Shaders.Id("_Tan"), TanRateId = Shaders.Id("_TanRate"), BrightId = Shaders.Id("_Bright"),
        DayId = Shaders.Id("_Day"), NightId = Shaders.Id("_NightK"), LampId = Shaders.Id("_LampK"),
        AmbientId = Shaders.Id("_Ambient"), GlowId = Shaders.Id("_Glow"), FlashId = Shaders.Id("_FlashK"),
        CamXId = Shaders.Id("_CamX"), TopYId = Shaders.Id("_TopY");

    readonly Plane[] planes = new Plane[3];

    /// <param name="Gate">Strength of the rain up to which this layer stays empty.</param>
    /// <param name="Scroll">How far the layer moves with the ground, 0 to 1.</param>
    /// <param name="SkyMix">Share of the sky's colour in the streaks.</param>
    /// <param name="Floor">Height at which the streaks end.</param>
    /// <param name="CellW">Width of the cells in which the shader draws one drop each.</param>
    /// <param name="CellH">Height of these cells.</param>
    /// <param name="Peak">Greatest opacity of the streaks.</param>
    sealed record Plane(
        string Name, float CellW, float CellH, float Gate, float Peak, float Scroll, float SkyMix, float Floor, int Order)
    {
        public Material Mat;
        public SpriteRenderer Sr;

        /// <summary>Pixels that the drops have fallen.</summary>
        public float Fall;

        /// <summary>
        /// Dens, Tan: density and slant. DensRate, TanRate: their change per second. The drops further down set out earlier, so they
        /// keep the older values.
        /// </summary>
        public float Dens, DensRate, Tan, TanRate;

        /// <summary>Seconds for which the layer has been empty.</summary>
        public float Idle = LINGER;
    }

    /// <param name="Dens">Share of the cells that have a drop in the heaviest rain.</param>
    /// <param name="Len">Length of a streak in pixels.</param>
    /// <param name="Speed">Pixels per second by which the drops fall.</param>
    /// <param name="Tilt">Pixels aside for each pixel down in full wind.</param>
    readonly record struct Drops(float Dens, float Len, float Speed, float Tilt);

    static Drops DropsOf(int layer) => layer switch
    {
        0 => new(Cfg.dropDensFar, Cfg.dropLenFar, Cfg.dropSpeedFar, Cfg.dropTiltFar),
        1 => new(Cfg.dropDensMid, Cfg.dropLenMid, Cfg.dropSpeedMid, Cfg.dropTiltMid),
        _ => new(Cfg.dropDensNear, Cfg.dropLenNear, Cfg.dropSpeedNear, Cfg.dropTiltNear),
    };

    void BuildLayers()
    {
        var material = Assets.Load<Material>("Materials/Rain");
        if (!material.Lives())
        {
            Log.Error("Дождь: нет материала Materials/Rain");
            return;
        }
        var white = PixelSparks.Pixel(new(0.5f, 0.5f));
        // Width and height of a cell, gate, peak, scroll, share of the sky, floor, order.
        planes[0] = new("rain_far",  4, 70,  0.15f, 0.5f,  0.06f, 0.34f, FLOOR_GROUND,  -17);
        planes[1] = new("rain_mid",  6, 110, 0.4f,  0.62f, 0.15f, 0.12f, FLOOR_GROUND,  2556);
        planes[2] = new("rain_near", 9, 190, 0.35f, 0.8f,  0.4f,  0,     FLOOR_THROUGH, 7500);
        foreach (var plane in planes)
        {
            plane.Mat = new(material, plane.Name);
            plane.Mat.Values.Set("_CellW", plane.CellW);
            plane.Mat.Values.Set("_CellH", plane.CellH);
            plane.Mat.Values.Set("_Scroll", plane.Scroll);
            plane.Mat.Values.Set("_FloorY", plane.Floor);
            plane.Sr = Object.AddSprite(plane.Name, plane.Mat, plane.Order, white);
            SunShafts.Clear(plane.Sr.Object);
            plane.Sr.Object.Active = false;
        }
    }

    void DrawLayers(Weather weather, World world, Camera eye, float force, float dt)
    {
        for (int i = 0; i < planes.Length && planes[i] is { } plane; i++)
        {
            Move(plane, DropsOf(i), weather, force, dt);
            plane.Sr.Object.Active = plane.Idle < LINGER;
            if (plane.Idle >= LINGER) continue;
            Feed(plane, DropsOf(i), weather, world);
            Spread(plane, eye, World.SkyLift);
        }
    }

    static void Move(Plane plane, Drops drops, Weather weather, float force, float dt)
    {
        float part = (force - plane.Gate) / (1 - plane.Gate), dens = part > 0 ? Rise(part) * drops.Dens : 0;
        float tan = weather.WindNow * drops.Tilt;
        // The rates are smoothed, or they would jump from frame to frame.
        float blend = Maths.Clamp01(4 * dt);
        plane.TanRate += blend * ((tan - plane.Tan) / dt - plane.TanRate);
        plane.DensRate += blend * ((dens - plane.Dens) / dt - plane.DensRate);
        (plane.Tan, plane.Dens) = (tan, dens);
        plane.Fall += Speed(drops, weather.Kind) * dt;
        plane.Idle = dens > 0.002f ? 0 : plane.Idle + dt;
        if (plane.Idle >= LINGER) plane.Fall = 0;
    }

    static void Feed(Plane plane, Drops drops, Weather weather, World world)
    {
        bool acid = weather.Kind == Weather.RainKind.Acid;
        float day = Maths.Clamp01(world.Daylight);
        float length = weather.Kind switch { Weather.RainKind.Acid => 0.8f, Weather.RainKind.Blood => 1.06f, _ => 1 };
        var values = plane.Mat.Values;
        values.Set(TintId, Color.Lerp(weather.RainColor, SKY_DAY * (0.18f + 0.82f * day), plane.SkyMix));
        values.Set(LenId, drops.Len * length);
        values.Set(WideId, Cfg.dropWide);
        values.Set(FallId, plane.Fall);
        values.Set(SpeedId, Speed(drops, weather.Kind));
        values.Set(DensId, plane.Dens);
        values.Set(DensRateId, plane.DensRate);
        values.Set(TanId, plane.Tan);
        values.Set(TanRateId, plane.TanRate);
        values.Set(DayId, day);
        values.Set(NightId, Cfg.dropNight);
        values.Set(LampId, Cfg.dropLamp);
        values.Set(GlowId, acid ? Cfg.dropGlow : 0);
        values.Set(FlashId, Cfg.dropFlash * Maths.Clamp01(weather.Flash));
    }

    static float Speed(Drops drops, Weather.RainKind kind) => drops.Speed * kind switch
    {
        Weather.RainKind.Acid => 0.95f,
        Weather.RainKind.Blood => 0.82f,
        _ => 1,
    };

    /// <summary>Lays the layers over a view. Called once the first view has moved, and while any other view is drawn.</summary>
    public void PlaceFor(Camera c)
    {
        foreach (var plane in planes)
            if (plane != null && plane.Sr.Object.Active) Spread(plane, c, World.SkyLiftNow);
    }

    /// <summary>Lays the layer over a view. High up there is less rain, and lamps show in it only where it is dark.</summary>
    static void Spread(Plane plane, Camera c, float lift)
    {
        var at = c.Object.Position;
        float halfHeight = c.HalfHeight, halfWidth = halfHeight * c.Aspect;
        plane.Mat.Values.Set(CamXId, at.X);
        plane.Mat.Values.Set(TopYId, at.Y + halfHeight + MARGIN);
        plane.Mat.Values.Set(BrightId, plane.Peak * FlightCore.RainShare(lift));
        plane.Mat.Values.Set(AmbientId, LightCore.Ambient);
        plane.Sr.Object.Position = Maths.Floor(at);
        plane.Sr.Object.Scale = new(2 * halfWidth + 4, 2 * halfHeight + 2 * MARGIN);
    }
}
