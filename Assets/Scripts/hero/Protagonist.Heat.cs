namespace Tarnwel;

// Boosting heats the joints, and an overheated walker has to cool down.
public partial class Protagonist
{
    static readonly Color SPARK_HOT = new(1, 0.93f, 0.60f), SPARK_WARM = new(1, 0.54f, 0.16f);

    /// <summary>Seconds since it has begun to cool down; infinite while it doesn't.</summary>
    float coolT = float.PositiveInfinity;
    float smokeT;

    /// <summary>Rain cools, so boosting costs less.</summary>
    [Unbuilt] float RainHeatK => 1;

    /// <summary>The boost is free again.</summary>
    [Unbuilt] void Cooled() { }
    [Unbuilt] void DenySparks() { }
    [Unbuilt] void HeatFx(float dt) { }
    [Unbuilt] void CoolFx(float dt) { }

    /// <summary>Full, unlocked and cold at once.</summary>
    void CoolDown()
    {
        BoostLocked = Boosting = jammed = false;
        BoostLeft = 1;
        rearmed = true;
        owed = denyT = boostAccel = smokeT = acidFruitT = 0;
        limpT = limpStep = -1;
        coolT = float.PositiveInfinity;
        rig.TintChassis(Color.White);
    }
}
