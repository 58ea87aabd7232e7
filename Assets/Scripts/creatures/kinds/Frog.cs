namespace Tarnwel;

/// <summary>
/// A creature that moves by hops alone. It strikes those on whom it lands, a wall that stops its hop, and those whom it runs into
/// as it flees.
/// </summary>
public sealed partial class Frog : Enemy
{
    /// <summary>What a frog does now. Each phase has a picture, in this order.</summary>
    enum Phase { Sit, Crouch, Air, Land }

    /// <summary>Seconds of the crouch before a hop, and of the landing after it.</summary>
    const float CROUCH_T = 0.12f, LAND_T = 0.15f;
    static readonly Color GLOW = new(0.9f, 0.25f, 0.7f);

    Phase phase;

    /// <summary>Seconds left of the phase. It stands still in the air, where the end of the hop ends the phase.</summary>
    float phaseT;

    public override float AimHeight => 7.5f;
    public override float HpFor() => BeastParts.Frog.BodyHp;
    public override float WalkSpeed => BeastParts.Frog.Speed(gear: null);
    public override float HitDamage => Cfg.frogDamage;
    public override float Theft => Cfg.frogTheft;

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        MakeSprite(Tex.Frames("frog"), Band + L_MAIN);
        World.MakeLight(Object, new(0, 4), intensity: 0.4f, GLOW, scale: 0.3f);
        phaseT = Dice.Range(0.3f, 1f);
    }

    protected override void Animate(float dt) => Frame = (int)(Leaping ? Phase.Air : phase);

    protected override bool MidAct => phase != Phase.Sit;

    protected override void Think(float dt, World w) => Cycle(dt, w, patrol: Mode != Drill.Free);
    protected override void Patrol(float dt, World w) => Cycle(dt, w, patrol: true);
    protected override void FleeStep(float dt, World w) => Cycle(dt, w, patrol: false);

    void Cycle(float dt, World w, bool patrol)
    {
        if (phase == Phase.Air)
        {
            Fly(dt, w, patrol);
            return;
        }
        phaseT -= dt;
        // A frog that flees doesn't rest between its hops.
        if (phaseT > 0 && !(phase == Phase.Sit && State == St.Flee)) return;
        if (phase == Phase.Sit)
        {
            Plan(w, patrol);
            Enter(Phase.Crouch, CROUCH_T);
        }
        else if (phase == Phase.Crouch) TakeOff();
        else SitDown();
    }

    void Enter(Phase next, float lasts) => (phase, phaseT) = (next, lasts);
    void SitDown() => Enter(Phase.Sit, Cfg.frogRest * Dice.Range(0.7f, 1.3f));

    /// <summary>Ends a hop where the frog is, and begins no other, while a dome drives it out or an aurora holds it.</summary>
    protected override void Evicted(float dt)
    {
        (targetWall, glassHop) = (null, null);
        if (phase == Phase.Crouch) Enter(Phase.Land, LAND_T);
        else if (phase == Phase.Air) FallInPlace(dt);
        else if (phase == Phase.Land)
        {
            phaseT -= dt;
            if (phaseT <= 0) SitDown();
        }
    }
}
