using System.Globalization;

namespace Tarnwel;

// The weather in a party's file. A phase that was forced by hand isn't kept: what is left of its clouds and rain fades after the
// load.
public partial class Weather
{
    /// <summary>Seconds that are enough for any weather to reach its strength.</summary>
    const float SETTLE = 1000;

    public WeatherSave Capture() => new()
    {
        now = forced ? 0 : (int)Now,
        kind = (int)Kind,
        stage = forced ? 0 : (int)stage,
        stageT = forced || float.IsInfinity(stageT) ? -1 : Math.Max(stageT, 0),
        planned = forced ? 0 : (int)planned,
        plannedKind = (int)(acidHeld ? RainKind.Acid : plannedKind),
        drawnDay = drawnDay,
        hurricaneFrom = hurricaneFrom,
        hurricaneLot = hurricaneLot,
        cloud = Cloud,
        rain = Rain,
        storm = Storm,
        dust = Dust,
        snow = Snow,
        blizzard = Blizzard,
        diamond = Diamond,
        dustBlood = DustBlood,
        wet = Wet,
        rush = rush,
        wind = Wind,
        calm = Lull,
        calmLeft = calmLeft,
        calmWait = calmWait,
        boltT = boltT,
        diamondDay = diamondDay,
        rime = Rime,
        rimeSide = RimeSide,
    };

    public void Restore(WeatherSave s)
    {
        forced = acidHeld = false;
        // Blizzard, Blood and Fade are the last values of their enums.
        Now = (Phase)Math.Clamp(s.now, 0, (int)Phase.Blizzard);
        Kind = (RainKind)Math.Clamp(s.kind, 0, (int)RainKind.Blood);
        stage = (Stage)Math.Clamp(s.stage, 0, (int)Stage.Fade);
        stageT = s.stageT < 0 ? float.PositiveInfinity : s.stageT;
        planned = (Phase)Math.Clamp(s.planned, 0, (int)Phase.Blizzard);
        plannedKind = (RainKind)Math.Clamp(s.plannedKind, 0, (int)RainKind.Blood);
        (drawnDay, hurricaneFrom, diamondDay) = (s.drawnDay, s.hurricaneFrom, s.diamondDay);
        hurricaneLot = Math.Clamp(s.hurricaneLot, 0, MOST_LOT);

        (Cloud, Rain, Storm, Dust, Wind, Wet) = (s.cloud, s.rain, s.storm, s.dust, s.wind, s.wet);
        RainColor = ColorOf(Kind);
        Snow = Maths.Clamp01(s.snow);
        Blizzard = Maths.Clamp01(s.blizzard);
        Diamond = Maths.Clamp01(s.diamond);
        DustBlood = Maths.Clamp01(s.dustBlood);
        Rime = Maths.Clamp01(s.rime);
        RimeSide = Math.Clamp(s.rimeSide, -1, 1);
        rush = Maths.Clamp01(s.rush);
        Lull = Maths.Clamp01(s.calm);
        calmLeft = Math.Max(0, s.calmLeft);
        calmWait = s.calmWait;
        boltT = s.boltT;
        wasStill = Still;
        Wetstone = Wet >= STONE_ON;

        // A gale keeps its direction.
        if (Gale(Now)) windWant = Wind;

        // Weather that nobody has planned came with an eclipse, and must end with it, even if that was over long ago.
        eclipseOn = stage == Stage.Idle && Now != Phase.Clear;
    }

    /// <summary>Gives every kind of weather at once the strength that it is going to have.</summary>
    public void Settle()
    {
        MoveChannels(World.I, SETTLE);
        Soak(SETTLE);
    }

    public string Report() => string.Create(CultureInfo.InvariantCulture,
        $"wx={Now}/{Kind} cloud={Cloud:F2} rain={Rain:F2} snow={Snow:F2} blizzard={Blizzard:F2} " +
        $"wind={WindNow:F2} rush={rush:F2} strikes={Strikes}");
}
