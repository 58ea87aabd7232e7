namespace Tarnwel;

// Acts of the periscope with its eye up: it throws, watches, gloats, ducks and marvels.
public sealed partial class Periscope
{
    /// <summary>Share of the strike after which the periscope throws its shell.</summary>
    const float SHOT_AT = 0.2f;

    /// <summary>Height in pixels from which it throws the shell.</summary>
    const float SHOT_Y = 6;

    /// <summary>Seconds before the periscope comes up to look at an aurora.</summary>
    const float MARVEL_WAIT_MIN = 0.3f, MARVEL_WAIT_MAX = 1.8f;

    /// <summary>Frames of the sheet in which the eye watches.</summary>
    const int FRAMES_WATCH = 16;

    /// <summary>World x of the next shell's target. It follows a robot, but not a hero.</summary>
    float aimX;
    Robot aimRobot;

    /// <summary>Whether this strike's shell has left.</summary>
    bool fired;

    /// <summary>Whether the periscope gloats as soon as its eye has come round.</summary>
    bool gloatNext;

    /// <summary>Seconds that the periscope still waits before it marvels, kept if an aurora ends earlier; NaN for a new wait.</summary>
    float marvelWait = float.NaN;

    bool Gloating => act is Act.Gloat or Act.GloatIn or Act.GloatOut;

    /// <summary>Whether the periscope is up and only looks on.</summary>
    bool Watching => act == Act.Watch || Gloating;
    bool Marvelling => act is Act.MarvelIn or Act.Marvel or Act.MarvelOut;

    /// <summary>Whether a robot can be a target: it lives and is in the open.</summary>
    static bool CanTarget(Robot robot) => robot.Lives() && robot.Hp > 0 && !robot.Sheltered;

    protected override void Think(float dt, World w)
    {
        if (beaten || sinking || Leave()) return;
        if (act == Act.Crawl)
        {
            Crawl(dt, w);
            return;
        }
        Brake(dt);
        if (act == Act.Charge)
        {
            if (CanTarget(aimRobot)) aimX = aimRobot.X;
            if (Progress >= 1) Begin(Act.Strike);
        }
        else if (act == Act.Strike && !fired && Progress >= SHOT_AT) Throw(w);
        else if (act == Act.Watch) Watch();
        // While the aurora lasts, Awed runs in place of this. After it, the eye finishes its round.
        else if (act == Act.Marvel && MarvelFrame(Frames) == 0) Begin(Act.MarvelOut);
    }

    void Throw(World w)
    {
        fired = true;
        if (CanTarget(aimRobot)) aimX = aimRobot.HeadCenter.X;
        var shell = new SceneObject("SandShell", w.Stage).Add<SandShell>();
        shell.Init(new(X, SHOT_Y), aimX, HitDamage, Theft, owner: this, fromGround: true);
    }

    /// <summary>
    /// Watches what the shell has done. A gloat waits until the swaying eye has come round, however long that keeps it up.
    /// </summary>
    void Watch()
    {
        if (gloatNext && LoopFrame(WATCH_LOOP, FRAMES_WATCH) == 0)
        {
            gloatNext = false;
            Begin(Act.GloatIn);
            Sfx.From(this, "periscope_gloat", X);
        }
        else if (!gloatNext && T >= Cfg.periscopeWatch) Begin(Act.Hide);
    }

    /// <summary>Lets the periscope gloat, as its shell has destroyed a robot.</summary>
    public void Gloat()
    {
        if (!beaten && act is (Act.Strike or Act.Watch)) gloatNext = true;
    }

    /// <summary>Lets the eye duck from a turret's bolt; false if it can't, or needn't yet.</summary>
    /// <param name="eta">Seconds until the bolt is there.</param>
    public bool Dodge(float eta, Vector2 origin)
    {
        if (act == Act.Dodge) return true;
        if (!Targetable || eta > Cfg.periscopeDuckLead) return false;
        (dodgePhase, dir) = (0, origin.X >= X ? 1 : -1);
        Begin(Act.Dodge);
        return true;
    }

    /// <summary>Called in every frame in which an aurora holds the creature.</summary>
    protected override void Awed(float dt, World w, float was)
    {
        if (beaten || sinking) return;
        if (act == Act.Charge) Begin(Act.Crawl);
        else if (Marvelling) Brake(dt);
        else if (act != Act.Crawl) Think(dt, w);
        else if (!Outside(w)) Glide(Stand(w), speed, feed: 0, dt);
        else WaitToMarvel(dt);
    }

    void WaitToMarvel(float dt)
    {
        Brake(dt);
        if (float.IsNaN(marvelWait)) marvelWait = Dice.Range(MARVEL_WAIT_MIN, MARVEL_WAIT_MAX);
        marvelWait -= dt;
        if (marvelWait > 0) return;
        (marvelWait, rest) = (float.NaN, 0);
        Begin(Act.MarvelIn);
    }
}
