namespace Tarnwel;

// Creatures that come out besides the night's crowd: after a hero near a cave, and after the tree.
public sealed partial class World
{
    Prowlers Prowlers => field ??= new(this);

    /// <summary>
    /// The hero whom the caves watch, not a creature; null while he is in a secret room, in space or away through a portal.
    /// </summary>
    Protagonist Prowler => Prowlers.Prowler;

    /// <summary>World x of that hero's player, who may be on foot or in a war machine; 0 while the caves watch nobody.</summary>
    float ProwlX => Prowlers.ProwlX;

    /// <summary>Sends the next creature out of a cave after the hero who lingers near it, once it is time. Called in every frame.</summary>
    public void CaveProwl(float delta) => Prowlers.CaveProwl(delta);

    /// <summary>
    /// Seconds until the next creature comes out of a cave after a hero; by day they pass faster the bolder the cave is. Bosses
    /// have clocks of their own.
    /// </summary>
    public float prowlT;

    /// <summary>
    /// How bold the caves on the left and on the right are, 0 to 1. It grows while a hero lingers there by day, and lets creatures come
    /// out sooner.
    /// </summary>
    public float[] prowlHeat = new float[2];

    /// <summary>
    /// The second player's walker; null without one, while it is down, and while he is being revived or in space without a rocket.
    /// </summary>
    public Protagonist SecondWalker
    {
        get
        {
            if (Seat.Second.Hero is not { lying: false } second || !second.Lives() || Respawn.Reviving(seat: 1)) return null;
            return second.Status == Protagonist.Life.Dead ? null : second;
        }
    }

    /// <summary>Whether two play and the first one is out of the game at present.</summary>
    public bool FirstGone => Seat.Two && (Respawn.HeroAway || AstroEscape.HeroDead || FirstWalkerDown);

    bool FirstWalkerDown => hero.Lives() && (hero.lying || hero.Status == Protagonist.Life.Dead);

    /// <summary>Seconds for which a hero may linger before the first creature comes out.</summary>
    public static float ProwlFirst => Math.Max(0, GameConfig.I.rifts.caveFirst);

    /// <summary>Whether the next creature comes out of a cave or a boss's mouth after a hero who lingers there.</summary>
    /// <param name="wait">The seconds until then. Counts down unless there are creatures enough, and starts again once one is due.</param>
    public bool ProwlDue(ref float wait, float delta)
    {
        if (Enemies.Count >= Prowlers.PROWL_CROWD || (wait -= delta) > 0) return false;
        wait = IsNight ? Prowlers.PROWL_NIGHT : Prowlers.PROWL_DAY;
        return true;
    }

    /// <summary>Puts a new creature at its side's nearest lair, and on the world's list.</summary>
    public Enemy Hatch(Enemy e, int side)
    {
        e.Object.SetParent(Stage);
        e.Init(side);
        Enemies.Add(e);
        return e;
    }

    /// <summary>
    /// Sends a Grapple, the creature that steals the tree or its remains, once one is due (RaidCall); never two at a time.
    /// </summary>
    public void Raid()
    {
        if (!Tree.Lives() || !Tree.RaidCall || Enemies.Exists(static e => e.Lives() && e is Grapple { Hp: > 0 })) return;
        int side = Maths.Side(Tree.X);
        if (float.IsNaN(LairX(side))) side = -side;
        float lair = LairX(side);
        if (float.IsNaN(lair)) return;
        Tree.RaidSent();
        var thief = Hatch(BeastParts.Grapple.Make(), side);
        thief.X = lair;
        thief.Emerge(dir: 0);
    }
}
