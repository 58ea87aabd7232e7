namespace Tarnwel;

// What falls, blows and flies over the ground.
public partial class World
{
    public Weather weather;

    // Launch keys: the weather of the run, its pace and its wind (not a number for its own), and the only kind of animal.
    Weather.Phase wxForce;
    Weather.RainKind wxKind;
    float wxRush = float.NaN, wxWind = float.NaN;
    bool wxCalm, wxRime, wxDiamond;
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

    void ForceWeather()
    {
        if (wxForce != Weather.Phase.Clear) weather.Force(wxForce, wxKind);
        if (!float.IsNaN(wxRush)) weather.ForceRush(wxRush);
        if (!float.IsNaN(wxWind)) weather.ForceWind(wxWind);
        if (wxDiamond) weather.HoldDiamond(true);
        if (wxRime) weather.FullRime();
        if (wxCalm) weather.HoldLull(true);
    }

    /// <summary>Time stands still for the weather too, while nobody is there.</summary>
    void TickWeather()
    {
        float dt = TimeHeld ? 0 : Time.Delta;
        weather?.Tick(dt);
        FrameProf.Mem("ход: weather.Tick");
        Lightning.I?.Tick(dt);
        FrameProf.Mem("ход: Lightning.I.Tick");
        clouds?.Tick(dt);
        FrameProf.Mem("ход: clouds.Tick");
        birds?.Tick(dt);
        FrameProf.Mem("ход: birds.Tick");
        Duststorm.I?.Tick(dt);
        FrameProf.Mem("ход: Duststorm.I.Tick");
        Rain.I?.Tick(dt);
        FrameProf.Mem("ход: Rain.I.Tick");
    }
}
