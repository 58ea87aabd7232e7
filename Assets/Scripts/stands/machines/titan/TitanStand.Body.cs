namespace Tarnwel;

public sealed partial class TitanStand
{
    /// <summary>Layer of a titan's picture in front of which its smoke and fire are drawn.</summary>
    const int FRONT_LAYER = 4;

    /// <summary>A titan of the stand, with its pilot's ways in and out, and its damage.</summary>
    public sealed class Body(TitanStand stand, TitanRig rig, TitanSwap swap) : ITitanBody
    {
        /// <summary>Bonus in pixels that puts a titan which the walker can board at once before all others.</summary>
        const float FIRST = 100_000;

        public readonly TitanRig Rig = rig;
        public readonly TitanSwap Swap = swap;
        public readonly TitanDamageFx Fx = new() { Swap = swap };

        /// <summary>From 0 (whole) to 1 (a wreck).</summary>
        public float Damage;

        public float BodyX => Swap.TitanX;
        public bool BodyAlive => stand.IsOpen && Rig.Lives() && Rig.Shown && !stand.Blasting(this) && stand.IsUp(this);
        public void BodyHit(float dmg) => stand.HitTitan(this, dmg);

        /// <summary>Pixels from the hero's walker.</summary>
        public float Away => Math.Abs(BodyX - Swap.HeroX);

        /// <summary>The titan with the lowest value is the one that the walker can board first.</summary>
        internal float Reach => Away - (Swap.CanSwap ? FIRST : 0);
    }

    Body AddTitan(string name, float x, int order)
    {
        var rig = new SceneObject(name, root) { Position = new(x, 0) }.Add<TitanRig>();
        rig.Init(order);
        var hero = realHero ? w.hero : null;
        var titan = new Body(this, rig, new(root, rig, heroAt: hero?.X ?? HERO_AT, lo: -RANGE, hi: RANGE, order, hero));
        titans.Add(titan);
        TitanBody.Add(titan);
        return titan;
    }

    /// <summary>Whether a titan stands above the ground, not in the main shaft.</summary>
    bool IsUp(Body titan) => !HatchBusy || titan != titans[0];

    /// <summary>Whether the titan that is steered has its pilot in it.</summary>
    public bool Piloted => lead is { Swap.InTitan: true };

    /// <summary>Puts the hero straight into the nearest titan.</summary>
    public void SitNow()
    {
        if (!realHero || Astronaut.Active || blasted != null || titans.Exists(static titan => !titan.Swap.InHero)) return;
        if (titans.Where(IsUp).MinBy(static titan => titan.Away) is not { } nearest) return;
        Resume(nearest, pilot: true);
        Log.Info($"Полигон Титана: сразу в Титане x={Maths.RoundInt(nearest.BodyX)}");
    }

    /// <summary>Puts a titan on its feet where it is, without a scene: with its pilot inside, or parked.</summary>
    static void Resume(Body titan, bool pilot) => titan.Swap.Resume(titan.BodyX, titan.Rig.Facing, pilot);

    public void FireCannon()
    {
        if (Piloted && !HatchBusy) lead.Rig.FireCannon(TARGET_AHEAD);
    }

    public void FireSalvo()
    {
        if (Piloted && !HatchBusy) StandSalvo();
    }

    /// <summary>Fires at the target; a titan that stands turns to it first. Returns false if it can't fire.</summary>
    bool StandSalvo()
    {
        var rig = lead.Rig;
        if (!rig.Walking && !rig.Salvoing) rig.Turn(TARGET_AHEAD - lead.BodyX);
        return rig.OrderSalvo(TARGET_AHEAD, targetY: 0);
    }
}
