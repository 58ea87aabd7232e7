namespace Tarnwel;

/// <summary>
/// The machine that the tree core stands on. It must be paid for and repaired before anything grows. Then it takes the energy that
/// the tree asks for, and its tap gives heroes the energy that the tree has stored.
/// </summary>
public sealed partial class Plinth : Entity
{
    public const int MAX_FIXERS = 3;

    /// <summary>Height in pixels of the deck on which the tree stands.</summary>
    public const float DECK = 28;

    /// <summary>Pixels to either side of the middle that are kept free for the plinth and its arms.</summary>
    public const float REACH = 160;

    /// <summary>Grams of energy in the tree's store at which the tap opens, and at which it closes.</summary>
    const float GIVE_FROM = 1, GIVE_EMPTY = 0.01f;

    /// <summary>Seconds for which the plinth counts as being worked after a robot's last frame of work.</summary>
    const float WORK_LASTS = 0.25f;

    /// <summary>Grams per second that the garden stand pays by itself, if developers want that.</summary>
    const float AUTO_RATE = 6;

    /// <summary>Pixels from the plinth's middle at which repairmen stand: one place for each of MAX_FIXERS.</summary>
    static readonly float[] WORK_AT = [-40, 10, 56];

    /// <summary>Whether lawn and moss grow within half a minute, to be looked at.</summary>
    [Lasting(Because.TOOL)] public static bool MossDemo;

    public TreeCore Tree;

    /// <summary>Grams of energy paid for the repair.</summary>
    public float Energy;

    /// <summary>How far the tree has withered from thirst, 0 to 1.</summary>
    public float Thirst;

    /// <summary>Seconds for which the plinth still counts as being worked.</summary>
    float fixWork;

    /// <summary>Whether the tap is open.</summary>
    bool giveOpen;

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;
    public static float FixCost => Cfg.fixCost;
    static float FixTime => Math.Max(0.1f, Cfg.fixTime);

    /// <summary>The arm that takes energy.</summary>
    public PlinthArm Taker { get; private set; }

    /// <summary>The arm that gives energy from the tree's store.</summary>
    public PlinthArm Giver { get; private set; }

    public float DeckY => DECK;
    public float SpanLeft => X - REACH;
    public float SpanRight => X + REACH;

    /// <summary>Whether the repair is paid. Once it has begun it stays paid.</summary>
    public bool Paid => Fixed > 0 || Grams.Enough(Energy, FixCost);

    /// <summary>How far the repair has come, 0 to 1.</summary>
    public float Fixed { get; private set; }

    /// <summary>Whether the repair is done.</summary>
    public bool Ready => Fixed >= 1;
    public bool NeedsFix => Paid && !Ready;

    /// <summary>Whether a repairman works on the plinth right now.</summary>
    public bool FixBusy => fixWork > 0;
    public Crew FixCrew => Robot.CrewOf(Robot.Claim.Plinth, this, MAX_FIXERS);
    public int Fixers => Robot.CountOf(Robot.Claim.Plinth, this);

    /// <summary>True once a thief has torn the tree out, which ruins the plinth; also when it has been repaired since.</summary>
    public bool Razed { get; private set; }

    /// <summary>Price in grams of what the tree asks for now, paid or not; 0 while it asks for nothing.</summary>
    public float Want { get; private set; }

    /// <summary>Grams that have been paid of what the tree asks for.</summary>
    public float Paying;

    /// <summary>
    /// Whether all that the tree asks for is paid; false while it asks for nothing. The repair is a price of its own: see Paid.
    /// </summary>
    public bool Payed => Want > 0 && (Cheats.FreeBuilds || Grams.Enough(Paying, Want));

    /// <summary>Whether something is still to be paid: the repair, or what the tree asks for.</summary>
    public bool WantsEnergy => !Paid || Want > 0 && !Payed;

    /// <summary>Sets what the tree asks for, in grams. Nothing of it is paid yet.</summary>
    public void Ask(float cost) => (Want, Paying) = (cost, 0);
    public void ClearAsk() => (Want, Paying) = (0, 0);

    /// <summary>
    /// Whether the tap gives energy from the tree's store. Being asked, it also opens or closes the tap: see GIVE_FROM.
    /// </summary>
    public bool HasEnergy
    {
        get
        {
            float store = Tree.Lives() && !Tree.Exhaled ? Tree.Energy : 0;
            return giveOpen = store >= GIVE_FROM || store > GIVE_EMPTY && giveOpen;
        }
    }

    public override bool HasAntenna() => false;
    public override bool CanAccept() => WantsEnergy;
    public override float Owed => Math.Max(0, Paid ? Want - Paying : FixCost - Energy);
    public override bool CanSupply() => HasEnergy;

    public override float Charge(float amount)
    {
        if (Paid) return Grams.Pour(ref Paying, Want, amount);
        float poured = Grams.Pour(ref Energy, FixCost, amount);
        if (poured > 0 && Cheats.FreeBuilds) Energy = FixCost;
        return poured;
    }

    public override float Drain(float amount)
    {
        if (!Tree.Lives()) return 0;
        float taken = Math.Min(amount, Tree.Energy);
        Tree.Energy -= taken;
        return taken;
    }

    /// <summary>Returns world x at which a robot stands to repair the plinth.</summary>
    public float WorkX(int slot) => X + WORK_AT[Math.Clamp(slot, 0, MAX_FIXERS - 1)];

    /// <summary>Repairs the plinth by one robot's work of delta seconds.</summary>
    public void Repair(float delta)
    {
        if (!NeedsFix) return;
        fixWork = WORK_LASTS;
        Fixed = Math.Min(1, Fixed + delta / FixTime);
        ShowFrame();
        if (Ready) Note("plinth_fixed");
    }

    public void FixNow()
    {
        Fixed = 1;
        Energy = Math.Max(Energy, FixCost);
        Robot.ReleaseAll(Robot.Claim.Plinth, this);
        ShowFrame();
    }

    /// <summary>Turns the plinth into a ruin after the tree was torn out of it.</summary>
    public void Ruin()
    {
        Note("plinth_lost");
        (Energy, Fixed, Thirst, Razed) = (0, 0, 0, true);
        ClearAsk();
        Robot.ReleaseAll(Robot.Claim.Plinth, this);
        DressAnew();
        ShowFrame();
    }

    public void Restore(float energy, float fixedK, float want, float paying, bool razed)
    {
        Razed = razed;
        Energy = Math.Max(0, energy);
        Fixed = Maths.Clamp01(fixedK);
        Want = Math.Max(0, want);
        Paying = Math.Clamp(paying, 0, Want);
        Robot.ReleaseAll(Robot.Claim.Plinth, this);
        tierSnap = true;
        DressAnew();
        ShowFrame();
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (fixWork > 0) fixWork -= dt;
        if (Cheats.AutoPay && World.I.Alive()?.Garden.Alive() is { IsOpen: true } && Owed > 0) Charge(dt * AUTO_RATE);
        DrawHeart();
        ShowStump();
        DrawPanel(dt);
        Dress(dt);
        treeLawn?.Tick(World.I, Ready, dt);
        DrawTiers(dt);
        DrawLamps(dt);
    }

    /// <summary>Notes an event in the party's statistics. What happens on test stands doesn't count.</summary>
    void Note(string what)
    {
        if (World.I.Lives() && World.I.StatsHere && Tree == World.I.worldTree) GameStats.Mark(what);
    }
}
