namespace Tarnwel;

// How a glider sits down on its prey and drinks.
public sealed partial class Glider
{
    /// <summary>Pixels above its feet at which a glider sits on a robot, or on a player's astronaut on foot.</summary>
    const float ROBOT_TOP = 33;

    /// <summary>Pixels from the glider's middle to its prey's while it sits there.</summary>
    const float REACH = 13;

    /// <summary>Pixels from its place on the prey at which a glider lands.</summary>
    const float LAND_NEAR = 4;

    /// <summary>Pixels from the prey's middle beyond which a glider may change sides.</summary>
    const float TURN_ABOUT = 2.5f * REACH;

    /// <summary>Pixels per second at which prey can run without losing a glider that sits on it; no walker is faster.</summary>
    const float HOLD_SPEED = 780;

    /// <summary>Seconds between two sips.</summary>
    const float SIP = 0.9f;

    /// <summary>Seconds of one round of the drinking animation, which repeats.</summary>
    const float DRAIN = 3 * SIP;

    /// <summary>Grams or hit points by which the drink may fall short of the full amount.</summary>
    const float FULL_SLACK = 0.001f;

    /// <summary>Seconds over which the prey's measured speed is smoothed.</summary>
    const float PREY_LAG = 0.15f;

    /// <summary>Sorting places by which the glider is drawn in front of the robot that it rides.</summary>
    const int SEAT_UP = 5;

    Vector2 velocity;

    /// <summary>Side of the prey on which the glider lands, −1 or 1.</summary>
    int approach;

    // Whom the glider flies after, his world x in the last frame, and his speed in pixels per second.
    Entity chased;
    float chasedX, chasedV;

    /// <summary>Whom the glider drinks from; null while it flies.</summary>
    Entity prey;

    /// <summary>Seconds until the next sip.</summary>
    float sipT;

    /// <summary>Sum of all that the glider has drunk, in grams and hit points.</summary>
    float drunk;

    /// <summary>Sorting band of the glider while it rides no robot; −1 until it is known.</summary>
    int homeBand = -1;

    /// <summary>The robot or hero on which the creature sits.</summary>
    public override Entity Riding => prey;

    static float TopOf(Entity target) => target switch
    {
        Protagonist walker => walker.Kind.Sheet.Perch,
        Robot robot => ROBOT_TOP + robot.FeetY,
        _ => ROBOT_TOP,
    };

    void Chase(Entity target, float dt)
    {
        float targetX = target.X - MovedOn(target);
        Observe(target, targetX, dt);
        float top = TopOf(target), perch = targetX + approach * REACH;
        // It lands before it moves: after a long frame's move it would be ahead of prey that walks.
        if (Math.Abs(perch - X) < LAND_NEAR && Math.Abs(top - Y) < LAND_NEAR && !Glassed(target) && LeapReady)
        {
            FaceMove(-approach);
            LandOn(target);
            return;
        }
        float far = Maths.Clamp01(Math.Abs(perch - X) / Math.Max(Cfg.gliderDive, 1));
        float wantX = Math.Clamp((perch - X) * 2.5f + chasedV, -speed, speed);
        float wantY = Math.Clamp((top + (CRUISE - top) * far - Y) * 3, -CLIMB, CLIMB);
        float push = Math.Max(Cfg.gliderAccel, 1) * dt;
        velocity = new(Maths.Toward(velocity.X, wantX, push), Maths.Toward(velocity.Y, wantY, push));
        MoveX(velocity.X * dt);
        Y += velocity.Y * dt;
    }

    /// <summary>Measures the target's speed, and chooses the side on which to land.</summary>
    void Observe(Entity target, float x, float dt)
    {
        // Another prey nearby doesn't change the side: of two close together, each is the nearest at the other's landing place.
        if (chased == null || Math.Abs(X - x) > TURN_ABOUT) approach = X >= x ? 1 : -1;
        if (target != chased) (chased, chasedV) = (target, 0);
        else if (dt > 0) chasedV += Ease.Approach(dt / PREY_LAG) * ((x - chasedX) / dt - chasedV);
        chasedX = x;
    }

    /// <summary>Whether the glider would be under an energy dome at its place on the target.</summary>
    bool Glassed(Entity target) => EnergyDome.Under(target.X - facing * REACH, Front, Side, out _, out _);

    /// <summary>Whether creatures can't hit the target any more: a shelter protects it, for example.</summary>
    static bool OutOfReach(Entity target) => target is PlayerBody { Exposed: false } or Robot { Sheltered: true };

    void LandOn(Entity target)
    {
        prey = target;
        sipT = SIP;
        Seat();
        Play("drain", DRAIN);
    }

    protected override void ActDone(string act)
    {
        if (prey != null) Play("drain", DRAIN);
        else base.ActDone(act);
    }

    void Drink(float dt)
    {
        // Prey moves for a whole frame at once, however long that is.
        float slip = Math.Max(REACH, HOLD_SPEED * Time.Delta);
        if (Math.Abs(prey.X - X) > REACH + slip || Glassed(prey) || OutOfReach(prey))
        {
            Release();
            return;
        }
        X = prey.X - facing * REACH;
        ClimbTo(TopOf(prey), dt);
        sipT -= dt;
        if (sipT > 0) return;
        sipT = SIP;
        Sfx.At("glider_sip", X);
        float before = drunk;
        if (!Sip()) Release();

        // A sip without any drink ends the meal, too: the settings may leave nothing to drink.
        if (drunk < Cfg.gliderDrink - FULL_SLACK && drunk > before) return;
        if (prey != null) Release();
        // If all caves of its side have fallen it can't flee, and would sit down on its prey again at once.
        AttackDone();
        Flee();
    }

    /// <summary>Takes one sip; false when there is nothing more to get.</summary>
    bool Sip()
    {
        if (prey is PlayerBody hero)
        {
            hero.HitByEnemy(Theft);
            drunk += Theft;
            return hero.IsWhole;
        }
        var robot = (Robot)prey;
        robot.Damage(HitDamage);
        drunk += HitDamage;
        return robot.Lives() && robot.Hp > 0;
    }

    void Release()
    {
        (prey, chased, velocity) = (null, null, default);
        Seat();
        StopAct();
    }

    /// <summary>Takes the sorting band in front of the robot that the glider rides; otherwise its own one.</summary>
    void Seat()
    {
        if (homeBand < 0) homeBand = Band;
        int band = prey is Robot robot && robot.Lives() && State != St.Flee ? robot.Band + SEAT_UP : homeBand;
        if (band != Band) SetBand(band);
    }
}
