namespace Tarnwel;

// Ordering, building, mending and breaking a wall.
public partial class Wall
{
    /// <summary>Minimum seconds that a full repair takes, whatever the settings say.</summary>
    const float LEAST_REPAIR = 0.5f;

    /// <summary>Colour that a hit gives the wall for a moment.</summary>
    static readonly Color HURT = new(1, 0.7f, 0.7f);

    /// <summary>
    /// Orders the next tier, whatever has been paid for it, and leaves Paid as it is. Returns false when there is none or one is
    /// ordered already.
    /// </summary>
    public bool Order()
    {
        if (Level >= TIERS || Pending) return false;
        // What stands here is lowered into the ground to make room.
        if (Ruined) StartSink(Spr.Sprite, collapse: false, ArtHeight(Spr.Sprite), VisualTop);
        else StartSink(Spr.Sprite, collapse: false, ArtHeight(Picture(Level)), TOP_Y[Level]);
        crumbleT = -1;
        Pending = true;
        StartScaffold(dir: 1);
        Refresh();
        return true;
    }

    /// <summary>Lets one builder work for a frame; returns true when the tier is finished.</summary>
    public bool Build(float delta)
    {
        if (!Pending) return true;
        Progress += delta / BuildTime;
        if (Progress < 1) return false;
        Progress = 0;
        StartScaffold(dir: -1);
        Note(Level >= 1 ? "wall_up" : Ruin >= 1 ? "wall_restored" : "wall_built");
        (Level, Ruin, Pending) = (Goal, 0, false);
        Hp = MaxHp(Level);
        Robot.ReleaseAll(Robot.Claim.WallBuild, this);
        Sfx.At("wall_up", X);
        RefreshAll();
        return true;
    }

    /// <summary>Lets one repairman work for a frame; returns true when the wall is whole.</summary>
    public bool Repair(float delta)
    {
        if (!Damaged) return true;
        float full = MaxHp(Level);
        Hp = Math.Min(full, Hp + full / Math.Max(Cfg.repairTime, LEAST_REPAIR) * delta);
        return Hp >= full;
    }

    /// <summary>Damages the wall with a scratch that can be heard.</summary>
    public void Claw(float n)
    {
        Sfx.At("claw_wall", X);
        Damage(n);
    }

    /// <summary>Takes hit points. A wall that has none left falls, and what has been paid for its next tier is lost.</summary>
    public void Damage(float n)
    {
        (quietT, repairLampFade, repairCallOn) = (0, 0, false);
        float old = Hp;
        Hp = old - n;
        HpView.WallDamage(this, Math.Min(n, Math.Max(old, 0)));
        if (Spr.Lives()) Spr.Color = HURT.WithAlpha(BodyAlpha);
        if (Hp > 0) return;
        if (Level >= 1 || Pending) Fall();
        (Level, Pending, Hp, Progress, Paid) = (0, false, 0, 0, 0);
        ReleaseCrew();
        RefreshAll();
    }

    /// <summary>Breaks the wall. What remains is the ruin of the tier that stood here last.</summary>
    void Fall()
    {
        Sfx.From(this, "wall_down", X);
        StopScaffold();
        int fallen = Level >= 1 ? Level : Ruin;
        bool crumble = Solid && RuinSheet(Level) != null;
        if (Spr.Lives()) StartSink(Spr.Sprite, collapse: true, ArtHeight(Picture(Pending ? PendingFrame : Level)), TopY, crumble);
        Ruin = fallen;
    }

    void RefreshAll()
    {
        if (World.I.Lives()) World.I.RefreshWalls();
        else Refresh();
    }

    /// <summary>Adds an event to the party's statistics, except on test stands.</summary>
    void Note(string what)
    {
        if (!World.I.Lives() || !World.I.StatsHere || !World.I.Walls.Contains(this)) return;
        GameStats.Mark(what + (Side < 0 ? "_left" : "_right"));
    }
}
