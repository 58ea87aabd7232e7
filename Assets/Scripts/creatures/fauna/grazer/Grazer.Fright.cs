namespace Tarnwel;

// Fear: an animal adds up the pixels that a walker near it goes, and forgets them again. So a player gets close by short steps
// with pauses. From a racing walker and from creatures the animal runs at once.
public partial class Grazer
{
    /// <summary>The longest way that an animal remembers, as a multiple of the way that frightens it.</summary>
    const float ALARM_CAP = 2;

    /// <summary>The shortest and the longest flight, in pixels.</summary>
    const float RUN_NEAR = 120, RUN_FAR = 260;

    /// <summary>Pixels of a walker's way that the animal has heard and not yet forgotten.</summary>
    float alarm;

    /// <summary>World x of the nearest moving walker in the last frame; NaN if none moved.</summary>
    float heroWas = float.NaN;

    /// <summary>The den that the animal flees to; null if it runs into the open.</summary>
    Den fleeDen;

    /// <summary>Whether the animal runs to its den from behind, and turns in at the door.</summary>
    bool fleeBack;

    /// <summary>Whether nothing can frighten the animal now: it goes home, or is in a den's mouth.</summary>
    bool Deaf => Homing || InMouth;

    /// <summary>Takes fright at creatures and walkers near by. Called right before <see cref="Think"/>.</summary>
    protected virtual void Listen(float dt, World w)
    {
        if (!w.Lives()) return;
        // A walker that stands, with or without a pilot, doesn't drown the noise of one that passes farther away.
        var hero = w.HeroBodyNear(X, static body => body.Machine && body.Vx != 0) as Protagonist;
        bool heard = Hear(dt, hero, !Deaf);
        if (!Deaf && !SpookAtCreature(w) && heard) Spook(hero.X);
    }

    /// <summary>Makes the animal run away if a hostile creature is near; returns whether one is.</summary>
    protected bool SpookAtCreature(World w)
    {
        if (w.Alive()?.NearestEnemy(X, Cfg.noiseRange) is not { } creature) return false;
        Spook(creature.X);
        return true;
    }

    /// <summary>
    /// Pixels to the nearest player who isn't a wreck, and the side that he is on; without one, infinity and the animal's facing.
    /// </summary>
    protected float PlayerGap(World w, out int toward)
    {
        var body = w.Alive()?.PlayerNear(X, static body => body.IsWhole);
        toward = body == null ? facing : Maths.Side(body.X - X);
        return body == null ? float.PositiveInfinity : Math.Abs(body.X - X);
    }

    /// <summary>
    /// Forgets a part of what the animal has heard and, if it listens, adds the walker's last step. Returns true when that is
    /// enough to frighten it.
    /// </summary>
    bool Hear(float dt, Protagonist hero, bool listening)
    {
        float was = heroWas, path = Math.Max(1, Cfg.alarmPath);
        heroWas = hero?.X ?? float.NaN;
        alarm = Math.Max(0, alarm - Math.Max(0, Cfg.alarmCool) * dt);
        if (!listening || hero is not { Machine: true } || Math.Abs(hero.X - X) >= Cfg.noiseRange) return false;

        // A step that no walker could make is not heard: the walker has respawned, or another is the nearest now.
        float moved = Math.Abs(hero.X - was), longestStep = 2 * hero.TopSpeed * dt + 2;
        if (Math.Abs(hero.Vx) > hero.CruiseSpeed * Math.Max(1, Cfg.panicK)) alarm = ALARM_CAP * path;
        else if (moved <= longestStep) alarm = Math.Min(ALARM_CAP * path, alarm + moved);
        return alarm > path;
    }

    /// <summary>Makes the animal run away from a world x, unless it is on its way home or in a den's mouth.</summary>
    public void Spook(float fromX)
    {
        if (Deaf) return;
        bool nearsDen = mood == Mood.Flee && fleeDen.Lives() && fleeDen.Ahead(X, fleeBack);
        Begin(Mood.Flee, FLIGHT);
        if (nearsDen) return;
        int away = Maths.Side(X - fromX);
        float to = X + away * Dice.Range(RUN_NEAR, RUN_FAR);
        // A lone animal's den may lie outside its grazing ground. Between the two it flees into the den, not towards the noise.
        if ((Keep(X) - X) * away < 0 && Home is { } den && (den.X - to) * away > 0) to = den.X;
        fleeDen = World.I.Alive()?.DenAhead(X, to, out fleeBack);
        targetX = fleeDen == null ? Keep(to) : fleeBack ? fleeDen.DoorX : InsideX(fleeDen);
    }

    void Flee(float dt, World w)
    {
        float from = X;
        Step(dt, Pace * Cfg.fleeK);
        if (Hide(from, w) || moodT > 0 || fleeDen != null && !Arrived) return;
        Begin(Mood.Graze, SHORT_SPELL);
        fleeDen = null;
    }

    /// <summary>Lets a fleeing animal into the den that its last step has reached; returns false if there was none.</summary>
    bool Hide(float from, World w)
    {
        bool atDoor = fleeDen.Lives() && fleeBack && fleeDen.AtDoor(X);
        if (atDoor) vx = 0;
        if ((atDoor ? fleeDen : w.Alive()?.DenOnPath(from, X)) is not { } den) return false;
        (home, mood, moodT, Chased, fleeDen) = (den, Mood.Enter, 0, true, null);
        return true;
    }
}
