namespace Tarnwel;

// Weather made by hand, by launch keys and cheats.
public partial class Weather
{
    /// <summary>Whether a phase, diamond dust and a lull of the wind are forced.</summary>
    bool forced, diamondHold, calmHold;

    /// <summary>How sharply every rain sets in, 0 to 1; −1 leaves that to the dice.</summary>
    float rushHold = -1;

    /// <summary>The wind that is forced, −1 to 1; NaN if none is.</summary>
    float windHold = float.NaN;

    /// <summary>True while a phase is forced.</summary>
    public bool Held => forced;
    public bool LullHeld => calmHold;
    public bool DiamondHeld => diamondHold;

    /// <summary>
    /// Forces a phase until northern lights need an open sky. With Clear the sky clears, and from the next sol the weather goes
    /// its own way again.
    /// </summary>
    public void Force(Phase phase, RainKind kind)
    {
        plannedKind = Kind = kind;
        acidHeld = false;
        forced = phase != Phase.Clear;
        if (!forced)
        {
            Rest();
            return;
        }
        planned = Now = phase;
        stage = Stage.Body;
        stageT = float.PositiveInfinity;
        rush = RollRush();
    }

    /// <summary>Forces the next phase.</summary>
    public void Cycle() => Force(Now switch
    {
        Phase.Clear => Phase.Overcast,
        Phase.Overcast => Frosty ? Phase.Snow : Phase.Rain,
        Phase.Rain => Phase.Storm,
        Phase.Storm => Phase.Hurricane,
        Phase.Snow => Phase.SnowStorm,
        Phase.SnowStorm => Phase.Blizzard,
        _ => Phase.Clear,
    }, plannedKind);

    /// <summary>Sets how sharply this rain and all later ones set in, 0 to 1.</summary>
    public void ForceRush(float v) => rush = rushHold = Maths.Clamp01(v);
    public void ForceWind(float v) => windHold = Math.Clamp(v, -1, 1);

    /// <summary>Keeps up a lull of the wind until it is switched off again. HoldDiamond does so with diamond dust.</summary>
    public void HoldLull(bool on) => calmHold = on;
    public void HoldDiamond(bool on) => diamondHold = on;

    /// <summary>Covers everything with rime at once.</summary>
    public void FullRime() => Rime = 1;
}
