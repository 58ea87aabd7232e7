namespace Tarnwel;

/// <summary>
/// The caravan's camp. Its camels carry energy into the left oasis, come out of the right one with more, called gold, and are back
/// after exactly one sol.
/// </summary>
public sealed partial class Caravan : Entity
{
    /// <summary>Maximum number of camels in a caravan.</summary>
    public const int MAX = 3;

    /// <summary>Pixels between two camels' places.</summary>
    const float GAP = 62;

    /// <summary>
    /// Pixels from the camp's left edge to the first camel's place, and to the caravan's own x: about the middle of the camp
    /// and three camels together.
    /// </summary>
    internal const float FIRST = 142, HALF_W = 146;

    /// <summary>Pixels beyond the outer camels within which a hero counts as a customer.</summary>
    const float NEAR = 70;

    /// <summary>Minimum seconds between two camels beginning to kneel.</summary>
    const float KNEEL_GAP = 0.6f;

    /// <summary>Frames per second of the camp's picture.</summary>
    const float LIVE_FPS = 8;
    const string CAMP = "caravan_camp";

    /// <summary>Walk frames by which the camels are out of step.</summary>
    static readonly int[] STAGGER = [0, 5, 11];

    /// <summary>The leading camel, nearest to the camp, comes first.</summary>
    public readonly List<Camel> Camels = [];

    Oasis left, right;
    List<Layout.Bulk> bulks;

    /// <summary>World time from which the next camel may kneel.</summary>
    float nextKneel;

    /// <summary>Number of finished trips, without the first camel's arrival.</summary>
    public int Trips { get; private set; }

    /// <summary>True while the camels are out, and in a new world until the first one has arrived.</summary>
    public bool Away { get; private set; }
    public bool Resting => !Away;

    /// <summary>Whether the caravan came home with gold: energy to be drained before it leaves again.</summary>
    public bool Unloading { get; private set; }

    /// <summary>World x of the left and the right oasis.</summary>
    public float OasisL { get; private set; }
    public float OasisR { get; private set; }
    public bool OasesPlaced => left.Lives() && right.Lives();

    /// <summary>World x of the middle of the camp's picture; the caravan's own x lies to the right of it.</summary>
    public float CampX => X - HALF_W + CamelData.CAMP_W / 2f;

    /// <summary>Pixels from the first camel's place at which a free place is sought for each oasis: the walk of half a sol.</summary>
    public static float OasisReach => Math.Max(GameConfig.I.resources.caravanSpeed, 5) * Cycle / 2;

    /// <summary>Returns world x of the first camel's place for a camp at x.</summary>
    public static float Slot0Of(float x) => x - HALF_W + FIRST;

    /// <summary>Returns world x at which camel i rests.</summary>
    public float SlotX(int i) => Slot0Of(X) + GAP * i;

    /// <summary>World x between which the camels rest once all of them have come.</summary>
    public (float lo, float hi) RestSpan => (SlotX(0) - GAP / 2, SlotX(Allowed(MAX) - 1) + GAP / 2);

    /// <summary>Returns the tips of the masts that lying camels put up beside a camp at x.</summary>
    public static IEnumerable<Vector2> MastTips(float x)
    {
        var tip = CamelData.Rest.Mast[0] + new Vector2(Slot0Of(x), GameConfig.I.beam.camelMast);
        for (int i = 0; i < Allowed(MAX); i++) yield return tip + new Vector2(GAP * i, 0);
    }

    /// <summary>
    /// How many camels a caravan may have on its first, second or later trip: one more on each, until it is complete. Allowed(MAX)
    /// is thus the number of a complete one.
    /// </summary>
    /// <param name="trip">1 for the first trip</param>
    public static int Allowed(int trip) =>
        Math.Clamp(trip, 1, Math.Clamp(Maths.RoundInt(GameConfig.I.resources.caravanMax), 1, MAX));

    /// <summary>Sets up the camp and its oases. In a fresh caravan the first camel is still to arrive.</summary>
    public void Init(float x, float oasisL, float oasisR, bool fresh)
    {
        X = Maths.Round(x);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        MakeSprite(Tex.Frames(CAMP), Band + L_MAIN).Object.LocalPosition = new(CampX - X, 0);
        LightCore.Attach(Spr, offset: 1, CAMP);
        (OasisL, OasisR) = (oasisL, oasisR);
        (left = World.Under<Oasis>(Object.Parent)).Init(oasisL, "oasis_left");
        (right = World.Under<Oasis>(Object.Parent)).Init(oasisR, "oasis_right");
        if (fresh) FirstArrival();
    }

    /// <summary>The oases' areas, out of which the planner keeps other landmarks.</summary>
    public List<Layout.Bulk> OasisBulks() => bulks ??= [BulkOf(left), BulkOf(right)];

    /// <summary>Whether a player is near enough to the camels to trade with them.</summary>
    public bool PlayerAtStand()
    {
        if (!World.I.Lives() || Camels.Count == 0) return false;
        float lo = SlotX(0) - NEAR, hi = SlotX(Camels.Count - 1) + NEAR;
        var player = World.I.PlayerNear((lo + hi) / 2);
        return player.Lives() && player.X > lo && player.X < hi;
    }

    /// <summary>
    /// Returns whether a standing camel lies down now; the next one then has to wait. They do it for a customer, one by one, from
    /// the rear forward.
    /// </summary>
    public bool MayKneel(Camel c)
    {
        if (WorldTime.Now < nextKneel || !PlayerAtStand()) return false;
        for (int i = Camels.IndexOf(c) + 1; i < Camels.Count; i++)
            if (Camels[i].Lives() && Camels[i] is { Now: Camel.Pose.Stand, Done: false }) return false;
        nextKneel = WorldTime.Now + KNEEL_GAP;
        return true;
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        Animate(Time.Delta, LIVE_FPS);
        float step = ClockStep(World.I);
        if (scheduleFirst) ScheduleFirst(World.I);
        if (Away) Travel(step);
        else if (Camels.Count > 0 && Camels.TrueForAll(static c => c.Lives() && c.Ready)) Depart();
        DrawRopes();
    }

    /// <summary>Adds a camel at the rear.</summary>
    Camel NewCamel()
    {
        var camel = World.Under<Camel>(Object.Parent);
        camel.Init(this, SlotX(Camels.Count));
        camel.Stagger(STAGGER[Camels.Count % STAGGER.Length]);
        Camels.Add(camel);
        return camel;
    }

    void DropCamels()
    {
        foreach (var camel in Camels)
            if (camel.Lives()) camel.Object.Discard();
        Camels.Clear();
    }

    static Layout.Bulk BulkOf(Oasis oasis)
    {
        var bulk = Layout.Bulk.Of("оазис", new Rect(-oasis.HalfW, 0, 2 * oasis.HalfW, oasis.Tall));
        (bulk.Behind, bulk.Offset) = ([Layout.Bulk.ANY], oasis.X);
        return bulk;
    }
}
