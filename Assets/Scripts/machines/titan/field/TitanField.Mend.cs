namespace Tarnwel;

// Repairmen mend the titan inside the base.
public partial class TitanField
{
    /// <summary>Pixels from the titan's axis to the nearest repairman.</summary>
    const float MEND_STAND = 78;

    /// <summary>Whether repairmen can mend the titan now: it is damaged and inside the base.</summary>
    public bool NeedsMend => Hp > 0 && Hp < MaxHp && Cfg.mendRate > 0 && (rig.Shown || swap.InPlay) && InsideBase;

    /// <summary>Whether the titan stands within the outermost wall of its side; false without a wall.</summary>
    public bool InsideBase => Math.Abs(X) < w.OuterWallX(X >= w.HomeX ? 1 : -1);

    /// <summary>Place of the worst damage, at which repairmen aim.</summary>
    public Vector2 MendAim => dmgFx.Worst(rig);

    /// <summary>Returns the world x at which a repairman stands.</summary>
    /// <param name="slot">Number of repairmen that stand nearer on this side.</param>
    /// <param name="jitter">His random part of the place, −1 to 1.</param>
    public float MendStandX(int side, int slot, float jitter) =>
        X + (MEND_STAND + Math.Max(0, Cfg.mendSpread) * Math.Max(0, slot) + Math.Max(0, Cfg.mendJitter) * jitter) * side;

    /// <summary>Repairs the titan for a frame, by one repairman.</summary>
    public void Mend(float dt)
    {
        if (Hp > 0) Hp = Math.Min(MaxHp, Hp + Math.Max(0, Cfg.mendRate) * dt);
    }
}
