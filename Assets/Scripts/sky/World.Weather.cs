namespace Tarnwel;

// What falls, blows and flies over the ground.
public partial class World
{
    public Weather weather;

    /// <summary>Weather that a launch key holds until northern lights need an open sky; Clear for none.</summary>
    Weather.Phase wxForce;

    /// <summary>Kind of rain in that weather.</summary>
    Weather.RainKind wxKind;

    /// <summary>
    /// Launch keys: how sharply rain sets in, 0 to 1, and the wind from −1, full to the left, to 1. NaN leaves it to the weather.
    /// </summary>
    float wxRush = float.NaN, wxWind = float.NaN;

    /// <summary>
    /// Launch keys: no wind, whatever else the weather does; rime on everything at the start; and diamond dust, ice that glitters in
    /// the air, all the time.
    /// </summary>
    bool wxCalm, wxRime, wxDiamond;

    /// <summary>The only kind of animal that a launch key lets come to its haunt; "mix" for all, null without the key.</summary>
    string faunaOnly;

    void BuildWeather()
    {
        weather = Under<Weather>(BiomeRoot);
        ForceWeather();
        Under<Lightning>(BiomeRoot);
        Under<ShotLights>(Object);
        clouds = new(BiomeRoot);
        birds = new(BiomeRoot);
        Under<Duststorm>(BiomeRoot);
        Under<Rain>(BiomeRoot);
        if (GameConfig.I.weather.Snowy) SnowCore.Ensure(this, MainStage);
        else SnowCore.NoWinter();
        fauna = Under<Fauna>(BiomeRoot);
        if (faunaOnly != null) fauna.Force(faunaOnly);
    }

    /// <summary>Begins the weather that launch keys ask for. A loaded party gets it in place of its own.</summary>
    internal void ForceWeather()
    {
        if (wxForce != Weather.Phase.Clear) weather.Force(wxForce, wxKind);
        if (!float.IsNaN(wxRush)) weather.ForceRush(wxRush);
        if (!float.IsNaN(wxWind)) weather.ForceWind(wxWind);
        if (wxDiamond) weather.HoldDiamond(on: true);
        if (wxRime) weather.FullRime();
        if (wxCalm) weather.HoldLull(on: true);
    }

    [Lasting(Because.CATALOG)]
    static readonly FrameStep[] WEATHER = FrameStep.List(BODY_PHASE,
        ("weather.Tick", (w, dt) => w.weather?.Tick(dt)),
        ("Lightning.I.Tick", (_, dt) => Lightning.I?.Tick(dt)),
        ("clouds.Tick", (w, dt) => w.clouds?.Tick(dt)),
        ("birds.Tick", (w, dt) => w.birds?.Tick(dt)),
        ("Duststorm.I.Tick", (_, dt) => Duststorm.I?.Tick(dt)),
        ("Rain.I.Tick", (_, dt) => Rain.I?.Tick(dt)));

    /// <summary>Lays rain and storms over the views once these have moved.</summary>
    void CoverViews()
    {
        if (!ViewCam.Lives()) return;
        Rain.I.Alive()?.PlaceFor(ViewCam);
        Duststorm.I.Alive()?.FollowViews(this);
        SnowCore.I.Alive()?.FollowViews();
    }

    /// <summary>Updates weather, clouds and birds. While the world's time is held, they stand still too.</summary>
    void TickWeather() => FrameStep.Run(WEATHER, this, TimeHeld ? 0 : Time.Delta);
}
