namespace Tarnwel;

/// <summary>
/// An allied war machine, one on each side of the map. As a spider he waits in front of the outermost wall. As a jellyfish he
/// leads gunners against the nearest cave of his side, or its boss when no cave is left: for grams, or for nothing when the titan
/// goes to the boss. After a boss has fallen he holds a parade.
/// </summary>
[NotSaved("строится заново по флагам прибытия в записи мира (WarlordSave.sides): стоит у дальней стены; " +
    "кошелёк — WorldSave.warlordPaidLeft/Right")]
public sealed partial class Warlord : Entity
{
    /// <summary>
    /// Legs, Cork: digs himself out of the ground. Stand to Stroll: life at his post. Hide: runs to cover. Run: to the post, or from
    /// a lost battle. Gather, March, Siege, Mop (waits until no creature is near any more): an attack. Settle, Return: comes down
    /// and walks home. Retreat: flees without his squad. Fly, Attend, Salute, Relax: the parade after a boss has fallen. The
    /// order counts: <see cref="Spider"/> holds for all from Stand to Stroll.
    /// </summary>
    public enum Mode
    {
        Legs, Cork, Stand, Walk, Hide, Hidden, Run, RunStop, Stroll, Gather,
        March, Siege, Settle, Return, Retreat, Mop, Fly, Attend, Salute, Relax,
    }

    [Party] public static readonly List<Warlord> All = [];

    /// <summary>
    /// True for the warlord who has followed a player's pod down from the platform, until he reaches his post: if that is far, he
    /// runs there.
    /// </summary>
    public bool RunToPost;

    Mode mode;

    /// <summary>True if the side's boss was alive in the last frame.</summary>
    bool bossUp;

    public static WarlordCfg Cfg => GameConfig.I.warlord;

    /// <summary>Side of the base that he guards, −1 or 1.</summary>
    public int Side { get; private set; }

    /// <summary>Direction in which he looks, −1 or 1.</summary>
    public int Face { get; private set; } = 1;
    public Mode Doing => mode;
    public override bool Roams => true;

    /// <summary>Whether he is on all his legs, like a spider. At a parade he stands upright.</summary>
    public bool Spider => mode is >= Mode.Stand and <= Mode.Stroll or Mode.Return;

    /// <summary>Whether he is on the move as a jellyfish, or more than half changed into one.</summary>
    public bool Jelly => mode is Mode.March or Mode.Siege or Mode.Settle or Mode.Retreat or Mode.Fly
        || mode == Mode.Gather && ft > strip.Length / 2f;

    /// <summary>Returns the warlord of a side, or null.</summary>
    public static Warlord Of(int side)
    {
        foreach (var lord in All)
            if (lord.Side == side) return lord;
        return null;
    }

    /// <summary>Makes a warlord who digs himself out of the place where he came down.</summary>
    public static Warlord Arrive(WarlordLanding site, int side, float x)
    {
        var lord = Make(side, x);
        lord.site = site;
        lord.Begin(Mode.Legs);
        lord.Show();
        return lord;
    }

    static Warlord Make(int side, float x)
    {
        var lord = new SceneObject("Warlord", World.I.Stage).Add<Warlord>();
        lord.Init(side, x);
        return lord;
    }

    void Init(int side, float x)
    {
        (Side, Face, X) = (side, side, x);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        Tex.Warm(Tex.WARLORD);
        LoadStrips();
        MakeSprite(sIdle, Band + L_MAIN);
        SetupAntenna();
        MakeLights();
        All.Add(this);
    }

    protected override void OnGone()
    {
        All.Remove(this);
        DismissGunners();
    }

    protected override void OnFrame()
    {
        var w = World.I;
        if (!w.Lives() || w.GameOver) return;
        float dt = Time.Delta;
        DropUnderpayment(w);
        WatchBoss();
        if (LineActive) RefreshLine(dt, w);
        Step(dt, w);
        Show();
        Shine(dt);
    }

    /// <summary>Whether the side's boss has died since the last frame.</summary>
    bool BossFell => bossUp && Boss is { Alive: false };

    void WatchBoss()
    {
        if (BossFell)
        {
            ParadePending = true;
            Note("босс пал — будет парад");
        }
        bossUp = BossLives;
    }

    void Step(float dt, World w)
    {
        switch (mode)
        {
            case Mode.Legs: Legs(dt); break;
            case Mode.Cork: Cork(dt); break;
            case Mode.Stand: Stand(dt, w); break;
            case Mode.Hidden: Hidden(dt, w); break;
            case Mode.Walk or Mode.Return or Mode.Hide or Mode.Run: Walk(dt, w, WarlordGait.Of(Running).Speed); break;
            case Mode.Stroll: Walk(dt, w, strollSpeed); break;
            case Mode.RunStop: Brake(dt); break;
            case Mode.Gather: Gather(dt); break;
            case Mode.March: March(dt, w); break;
            case Mode.Siege: Siege(dt, w); break;
            case Mode.Mop: Mop(dt, w); break;
            case Mode.Settle or Mode.Retreat: Settle(dt, w); break;
            case Mode.Fly: Fly(dt, w); break;
            case Mode.Attend: Attend(dt, w); break;
            case Mode.Salute: Salute(dt); break;
            case Mode.Relax: Relax(dt); break;
        }
    }
}
