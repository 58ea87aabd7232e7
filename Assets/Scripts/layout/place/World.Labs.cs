namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Minimum pixels from the base to a laboratory, and pixels between two places that are tried.</summary>
    const float LAB_FROM = 1250, LAB_STEP = 4;

    /// <summary>
    /// Finds a place for a turret laboratory between the base and the first cave, as near to the cave as there is room; NaN if
    /// there is none.
    /// </summary>
    public float InnerLabX(int side)
    {
        float margin = Math.Max(0, GameConfig.I.layout.propGap) + LAB_MARGIN;
        for (float d = MathF.Floor(CaveAt(1) - CaveRing - TurretLab.HALF - LAB_MARGIN); d >= LAB_FROM; d -= LAB_STEP)
        {
            float x = d * side;
            if (GroundFree(x, gap: 0, TurretLab.HALF + LAB_MARGIN) &&
                !propBulks.Exists(prop => Touches(prop.Lo - margin, prop.Hi + margin, x, TurretLab.HALF))) return x;
        }
        return float.NaN;
    }
}
