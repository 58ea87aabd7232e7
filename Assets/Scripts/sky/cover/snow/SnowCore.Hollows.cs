namespace Tarnwel;

// Whoever walks wades through the snow and leaves a trench.
public partial class SnowCore
{
    /// <summary>Maximum pixels of snow in which robots, creatures and animals wade.</summary>
    const float WADE = 18;

    /// <summary>
    /// WADE_LOW: maximum pixels of snow around a warlord, whose eye is near the ground, and around the wheels of a turret on its
    /// way. LORD_HALF: half the width of the warlord's legs.
    /// </summary>
    const float WADE_LOW = 5, LORD_HALF = 30;

    /// <summary>Maximum depth at the foot of most things that lie in a hollow: the one with which a party begins.</summary>
    protected override float Borne => Math.Max(SHALLOW, Cfg.start);

    protected override bool Wades(Entity thing)
    {
        if (thing is Robot or Enemy or Grazer) Wade(thing, WADE, thing is Enemy creature ? creature.Width / 2 : 0);
        else if (thing is Warlord) Wade(thing, WADE_LOW, LORD_HALF);
        else if (thing is Turret { OnWheels: > 0 and var wheels })
            Wade(thing, Maths.Lerp(settings.Max, WADE_LOW, Ease.OutCubic(wheels)), Turret.TANK_NOSE);
        else return false;
        return true;
    }

    /// <summary>Lowers the snow around a walker who is in it to this many pixels.</summary>
    void Wade(Entity walker, float most, float halfWidth)
    {
        if (walker.Pos.Y > Top(walker.X)) return;
        float half = Math.Max(SMALL_HALF, halfWidth);
        int first = Col(walker.X - half), last = Col(walker.X + half);
        if (Top(walker.X) > most) Touch(first, last);
        for (int c = first; c <= last; c++) Lower(c, most);
    }
}
