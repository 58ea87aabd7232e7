namespace Tarnwel;

// How a saltwing lines up with its target, and stings.
public sealed partial class Saltwing
{
    /// <summary>Frame of the sting's sheet in which the stinger strikes.</summary>
    internal const int HIT_FRAME = 8;

    /// <summary>Pixels from the body to the stinger as it strikes, downwards and forwards.</summary>
    internal static readonly Vector2 TIP_DOWN = new(7.1f, -46.1f), TIP_FWD = new(51.3f, -32.5f);

    /// <summary>Pixels from the place that the saltwing aims for, sideways and in height, within which it stings.</summary>
    const float AIM_X = 8, AIM_Y = 6;

    /// <summary>Minimum seconds of a sting.</summary>
    const float LEAST_STING = 0.15f;

    /// <summary>Whether this sting has struck, be it a hit or a miss.</summary>
    bool struck;

    Sprite[] StingSheet => aim.Down ? downSheet : forwardSheet;
    Vector2 Tip => aim.Down ? TIP_DOWN : TIP_FWD;
    float StingTime => Math.Max(LEAST_STING, aim.Down ? Cfg.saltwingStingDownTime : Cfg.saltwingStingFwdTime);

    /// <summary>Share of the sting that is over, from 0 to 1.</summary>
    float StingK => Maths.Clamp01(T / StingTime);

    /// <summary>Flies to the place of the sting. Aims ahead of a moving target, and comes down only near it.</summary>
    void CloseIn(float dt)
    {
        float lead = StingTime * HIT_FRAME / Math.Max(1, StingSheet.Length);
        // The saltwing's own place from which its stinger will meet the target.
        float tx = aimAt.X + aimV * lead + Tip.X * approach, ty = aimAt.Y - Tip.Y - BODY;
        float far = Maths.Clamp01(Math.Abs(tx - X) / Math.Max(1, Cfg.saltwingDive));
        Steer(tx, Maths.Lerp(ty, Math.Max(ty, CRUISE), far), aimV, dt);
        if (cool > 0 || Math.Abs(tx - X) >= AIM_X || Math.Abs(ty - y) >= AIM_Y) return;
        (act, T, struck, facing) = (Act.Sting, 0, false, -approach);
        Sfx.At("saltwing_wind", X);
    }

    /// <summary>Goes on with a sting for one frame, also on the way home. Returns false when there is none.</summary>
    bool Sting(float dt, World w)
    {
        if (act != Act.Sting) return false;
        Hang(dt);
        if (!struck && StingK * StingSheet.Length >= HIT_FRAME) Strike(w, new(X + Tip.X * facing, y + BODY + Tip.Y));
        if (StingK >= 1) (act, T, cool) = (Act.Perch, 0, Cfg.saltwingCooldown);
        return true;
    }

    /// <summary>Breaks off the sting when an energy dome drives the creature out, or an aurora holds it.</summary>
    protected override void Evicted(float dt)
    {
        if (act == Act.Sting) (act, T, cool) = (Act.Perch, 0, Cfg.saltwingCooldown);
    }

    void Strike(World w, Vector2 tip)
    {
        struck = true;
        if (!Alive(aim)) return;
        Refresh();
        if ((tip - aimAt).Length() > Math.Max(1, Cfg.saltwingReach)) return;
        Sfx.At("saltwing_sting", tip.X);
        switch (aim)
        {
            case { Orb: { } orb }:
                orb.Pecked(tip, HitDamage);
                break;
            case { Dome: { } tree }:
                tree.HitDome(HitDamage);
                ShakeHit(1);
                break;
            case { Titan: { } titan }:
                titan.BodyHit(HitDamage);
                ShakeHit(0.5f);
                break;
            case { Ent: PlayerBody hero }:
                hero.HitByEnemy(Theft);
                break;
            case { Ent: Robot robot }:
                w.Sparks(tip);
                robot.Damage(HitDamage);
                break;
        }
    }
}
