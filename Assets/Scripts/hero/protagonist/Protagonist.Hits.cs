namespace Tarnwel;

// What others do to the walker. While it has energy, a hit costs some of it; without any it falls apart. Another hit ends the
// wreck; if no spare body is left, it may lie for a while first.
public partial class Protagonist
{
    /// <summary>Grams below which a hit costs energy and throws sparks, but nothing shakes, and the next hit can follow at once.</summary>
    const float FULL_HIT = 0.995f;

    /// <summary>Grams added before rounding down, so that a rounding error doesn't cost a whole grain.</summary>
    const float ROUNDING = 0.005f;

    /// <summary>Pixels from the ground up to the sparks of a light hit, and of a full one.</summary>
    const float LIGHT_SPARKS_Y = 21, FULL_SPARKS_Y = 24;

    /// <summary>Strength in pixels and seconds of the shake that a full hit gives the view.</summary>
    const float HIT_SHAKE = 3, HIT_SHAKE_TIME = 0.3f;

    /// <summary>
    /// Whether the first player's hero is hidden: in a secret place, up in the rocket dock, or on a trip through a portal.
    /// </summary>
    public static bool Hidden => Secrets.HeroInside || RocketDock.HeroUp || OutpostTrip.SeatAway(0);

    public override bool Exposed
    {
        get
        {
            if (Status is Life.Falling or Life.Rebuilding or Life.Dead || Concealed || Vacant || lying) return false;
            if (Respawn.HeroAway && World.I.Lives() && World.I.hero == this) return false;
            return IsWhole || !PilotAway;
        }
    }

    /// <summary>
    /// Whether the walker may enter secret places and stay there. A lying wreck may not: its key for doors calls the partner for
    /// help.
    /// </summary>
    public override bool SecretGuest => !Vacant && !lying && Status is (Life.Whole or Life.Crawling);
    public override Rect? Body => HitBox(legs: false);
    public override Rect? Feet => HitBox(legs: true);

    Rect? HitBox(bool legs) => !IsWhole || rig == null || Secrets.SeatInside(SeatNo) ? null : rig.Box(legs);

    public override bool HitByEnemy(float grams)
    {
        if (Concealed || Vacant) return false;
        if (!IsWhole) return HitWreck();
        if (Energy <= 0)
        {
            Collapse();
            return true;
        }
        if (invuln > 0) return false;
        if (grams < FULL_HIT)
        {
            World.I.Sparks(Pos + new Vector2(0, LIGHT_SPARKS_Y));
            Lose(grams);
            return true;
        }
        Struck();
        float lost = Lose(grams);
        packBurst += lost;
        if (lost > 0) ShieldBurst();
        return true;
    }

    /// <summary>Hurts the walker because a creature has lifted and shaken it.</summary>
    public void Shaken(float grams)
    {
        if (!IsWhole) HitWreck();
        else if (Energy <= 0) Collapse();
        else if (invuln <= 0)
        {
            World.I.Sparks(Pos + new Vector2(0, LIGHT_SPARKS_Y));
            packBurst += Lose(grams);
        }
    }

    public override bool Lashed(float grams, float fromX, float knock)
    {
        if (!IsWhole || Grabbed || invuln > 0) return false;
        Struck();
        World.I.GroundPuff(new(X, 1));
        // Only whole grams fly out of the backpack; the rest is lost unseen.
        packBurst += MathF.Floor(Lose(Math.Max(grams, 0)) + ROUNDING);
        if (PackShown) pack.Shake(new(0, GameConfig.I.pack.hitKick));
        int away = fromX < X ? 1 : fromX > X ? -1 : -Facing;
        Knock(Math.Max(knock, 0) * away);
        return true;
    }

    public override void Knock(float vx)
    {
        // A walker that is held, or on the colossus's lift, brakes so gently that a blow would carry it far away. One that
        // creatures can't find, as on the rocket's gangway, is out of reach.
        if (!Grabbed && !Held && !Aboard && !Concealed && IsWhole) Vx += vx;
    }

    /// <summary>
    /// Strikes the walker for developers: a whole one falls apart, a wreck is hit. Nothing happens to one that creatures can't hit,
    /// as while its pilot is on foot.
    /// </summary>
    public void DebugHit()
    {
        if (!Exposed) return;
        invuln = 0;
        if (IsWhole)
        {
            Energy = 0;
            Collapse();
        }
        else if (Status is Life.Crawling or Life.Docking) WreckHit();
    }

    /// <summary>Makes a blow heard and felt. For a moment after it, no other one costs energy.</summary>
    void Struck()
    {
        invuln = Beam.invulnTime;
        World.I.Sparks(Pos + new Vector2(0, FULL_SPARKS_Y));
        Sfx.At("claw_hero", X);
        World.I.Shake(HIT_SHAKE, HIT_SHAKE_TIME, X, swell: false);
    }

    /// <summary>Takes energy away; returns the grams that were there to lose.</summary>
    float Lose(float grams)
    {
        float before = Energy;
        Energy = Math.Max(Grams.Snap(Energy - grams), 0);
        return before - Energy;
    }

    /// <summary>Hits the walker's wreck, unless nothing can hurt it just now. Returns whether it was hit.</summary>
    bool HitWreck()
    {
        if (!Exposed || invuln > 0) return false;
        WreckHit();
        return true;
    }

    /// <summary>
    /// Hits the wreck. It is finished if a spare body is left, or if the partner is down too. Otherwise it lies: a partner can
    /// help it up, but a lone player dies after SOLO_LIE seconds.
    /// </summary>
    void WreckHit()
    {
        hitFlash = 1;
        bool last = World.I.BodiesFor(SeatNo) < 1;
        if (!last || Seat.Two && OtherDown) Finish();
        else
        {
            Lie();
            if (!Seat.Two) soloDieT = SOLO_LIE;
        }
    }
}
