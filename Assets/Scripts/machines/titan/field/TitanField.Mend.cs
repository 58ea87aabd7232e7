namespace Tarnwel;

// Repairmen mend the titan inside the base.
public partial class TitanField
{
    /// <summary>Pixels from its axis to the nearest repairman.</summary>
    const float MEND_STAND = 78;

    public bool NeedsMend => Hp > 0 && Hp < MaxHp && Cfg.mendRate > 0 && (rig.Shown || swap.InPlay) && InsideBase;

    /// <summary>It stands within the outermost wall of its side.</summary>
    public bool InsideBase => Math.Abs(X) < w.OuterWallX(X >= w.HomeX ? 1 : -1);

    /// <summary>The worst damage.</summary>
    public Vector2 MendAim => dmgFx.Worst(rig);

    /// <summary>Where a repairman stands.</summary>
    /// <param name="slot">How many others stand nearer on this side.</param>
    /// <param name="jitter">His own leaning, from −1 to 1.</param>
    public float MendStandX(int side, int slot, float jitter) =>
        X + (MEND_STAND + Math.Max(0, Cfg.mendSpread) * Math.Max(0, slot) + Math.Max(0, Cfg.mendJitter) * jitter) * side;

    /// <summary>One repairman's work.</summary>
    public void Mend(float dt)
    {
        if (Hp > 0) Hp = Math.Min(MaxHp, Hp + Math.Max(0, Cfg.mendRate) * dt);
    }
}
