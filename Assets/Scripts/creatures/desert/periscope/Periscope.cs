namespace Tarnwel;

/// <summary>
/// A soft giant that lives under the sand and shells the base from afar. Only its eye comes up, on a stalk: to see what a shell
/// has done, or to marvel at the northern lights. Only then can it be shot.
/// </summary>
public sealed partial class Periscope : Enemy, TurretBolt.IDodger
{
    /// <summary>
    /// What the periscope does now. Charge: it prepares a shot under the sand. Strike: the eye bursts out and a shell is thrown.
    /// Watch: the eye looks where the shell lands. Hide: the eye goes down. Dodge: the eye ducks from a turret's bolt. Gloat: it
    /// rejoices at a robot that it has destroyed. Marvel: it looks at northern lights. <see cref="SHEETS"/> has the same order.
    /// </summary>
    public enum Act { Crawl, Charge, Strike, Watch, Hide, Death, Dodge, Gloat, GloatIn, GloatOut, MarvelIn, Marvel, MarvelOut }

    /// <summary>Seconds that acts take.</summary>
    const float STRIKE_TIME = 0.7f, HIDE_TIME = 0.8f, DEATH_TIME = 1.6f, GLOAT_TIME = 2.4f, GLOAT_EASE = 0.35f;

    /// <summary>Seconds in which the eye comes up to marvel at an aurora, and in which it goes down again.</summary>
    const float MARVEL_IN = 1.6f, MARVEL_OUT = 1;

    /// <summary>Minimum seconds of charging a shot, and of ducking under a turret's bolt.</summary>
    const float LEAST_CHARGE = 0.1f, LEAST_DUCK = 0.03f;

    /// <summary>Seconds that each phase of a dodge takes. The first, the duck, takes a time from the settings instead.</summary>
    static readonly float[] DODGE_TIMES =
    [
        0,    // ducks under the bolt
        0.5f, // rises
        1.1f, // stares at the place where the bolt has hit
        0.5f, // turns to the turret's orb that shot the bolt
        1.1f, // glares at the orb
        0.5f, // turns to the hit again
        0.5f, // stares at it
        0.6f, // turns back
    ];

    Act act;

    /// <summary>Seconds since the act began; in a dodge, since its present phase began.</summary>
    float T;

    /// <summary>Index in DODGE_TIMES of what the eye does in a dodge.</summary>
    int dodgePhase;

    /// <summary>Direction in which the eye looks, −1 or 1.</summary>
    int dir = -1;

    public Act Doing => act;

    public override float HpFor() => BeastParts.Periscope.BodyHp;
    public override float WalkSpeed => BeastParts.Periscope.Speed(gear: null);
    public override float HitDamage => Cfg.periscopeDamage;
    public override float Theft => Cfg.periscopeTheft;

    // The eye is a vector of pixels ahead, pixels up, and the iris's diameter.
    public override float AimHeight => 50;
    public override Vector2 AimPoint => eye is { } e ? Pos + new Vector2(e.X * dir, e.Y) : base.AimPoint;
    public override float BlastDx => AimPoint.X - X;
    public override float AimRadius => eye is { } e ? e.Z / 2 : base.AimRadius;
    public override bool BeamInFront => true;
    public override bool Spellbound => base.Spellbound && (act == Act.Crawl || Marvelling);

    /// <summary>Only while the eye is up. The numbers are shares of the acts in which it comes up or goes down.</summary>
    public override bool Targetable => !beaten && act switch
    {
        Act.Strike => Progress > 0.25f,
        Act.Hide or Act.MarvelOut => Progress < 0.55f,
        Act.MarvelIn => Progress > 0.5f,
        Act.Dodge => dodgePhase > 1,
        Act.Crawl or Act.Charge or Act.Death => false,
        _ => true,
    };

    protected override bool BitesDome => false;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;
    protected override bool LeapsToStrike => false;
    protected override bool FacesRight => true;
    protected override float Front => 6;
    protected override float MeasureWidth() => 14;
    protected override void Swing(float targetX) { }

    protected override void FaceMove(float dx)
    {
        if (act == Act.Crawl && Math.Abs(dx) >= STILL) facing = Maths.Side(dx);
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        Dress();
        (dir, act, lastX) = (-Side, Act.Crawl, X);
    }

    /// <summary>Returns the seconds that an act takes; 0 for one that goes on until it decides otherwise.</summary>
    float Length(Act a) => a switch
    {
        Act.Charge => Math.Max(Cfg.periscopeCharge, LEAST_CHARGE),
        Act.Strike => STRIKE_TIME,
        Act.Hide => HIDE_TIME,
        Act.Death => DEATH_TIME,
        Act.Dodge => dodgePhase == 0 ? Math.Max(Cfg.periscopeDuckLead, LEAST_DUCK) : DODGE_TIMES[dodgePhase],
        Act.Gloat => GLOAT_TIME,
        Act.GloatIn or Act.GloatOut => GLOAT_EASE,
        Act.MarvelIn => MARVEL_IN,
        Act.MarvelOut => MARVEL_OUT,
        _ => 0,
    };

    float Progress => Length(act) is > 0 and var length ? Maths.Clamp01(T / length) : 0;

    void Begin(Act next)
    {
        (act, T) = (next, 0);
        if (!Gloating) Sfx.Cut(this, "periscope_gloat");
        // A charge that is broken off no longer warns of a shot.
        if (next != Act.Strike) Sfx.Cut(this, "periscope_charge");
        switch (next)
        {
            case Act.Charge:
                Sfx.From(this, "periscope_charge", X);
                break;
            case Act.Strike:
                fired = false;
                blob.Kick();
                Sfx.At("periscope_strike", X);
                Burst(n: 18, spread: 40, up: 110);
                break;
            case Act.Hide or Act.MarvelOut:
                Sfx.At("periscope_hide", X);
                Burst(n: 6, spread: 15, up: 40);
                break;
            case Act.Death:
                Sfx.At(DeathSound, X);
                voiced = true;
                break;
            case Act.MarvelIn:
                Sfx.At("periscope_strike", X); // the eye bursts out of the sand
                Burst(n: 5, spread: 10, up: 30);
                break;
        }
        Draw();
    }

    /// <summary>Ends an act whose time is over, and begins the next. Think ends a charge, as it aims until then.</summary>
    void Tend()
    {
        if (Progress < 1) return;
        if (act == Act.Hide) rest = Cfg.periscopeRest;
        if (act == Act.Dodge && dodgePhase + 1 < DODGE_TIMES.Length) (dodgePhase, T) = (dodgePhase + 1, 0);
        else if (act is Act.Hide or Act.MarvelOut) Begin(Act.Crawl);
        else if (act is Act.Strike or Act.GloatOut or Act.Dodge) Begin(Act.Watch);
        else if (act == Act.GloatIn) Begin(Act.Gloat);
        else if (act == Act.Gloat) Begin(Act.GloatOut);
        else if (act == Act.MarvelIn) Begin(Act.Marvel);
        else if (act == Act.Death) Escape(); // the dead body sinks into the ground
    }
}
