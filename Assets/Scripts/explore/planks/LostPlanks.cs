namespace Tarnwel;

/// <summary>
/// Memory planks (<see cref="MemoryPlank"/>) without an owner, afloat in a row: those that a hero lost as he died, or one that
/// found no room in his new backpack.
/// One press of the beam takes all that are in reach, one after another.
/// </summary>
public sealed partial class LostPlanks : Entity
{
    /// <summary>Pixels: from plank to plank, by which every second plank hangs higher, and by which planks bob.</summary>
    const float GAP = 13, STAGGER = 2, BOB_AMP = 1.5f;

    /// <summary>Seconds of a bob, and the share of it by which each plank is ahead of the last.</summary>
    const float BOB_PERIOD = 2.6f, BOB_SPREAD = 0.37f;

    /// <summary>Seconds by which the looping animation of each plank is ahead of the last one's.</summary>
    const float BREATH_SHIFT = 0.9f;

    /// <summary>Seconds until the first plank rises, of a rise, and from one rise to the next.</summary>
    const float RISE_DELAY = 0.6f, RISE_TIME = 1.3f, RISE_STEP = 0.15f;

    /// <summary>Height from which planks rise, and how strongly they overshoot.</summary>
    const float RISE_FROM = 6, RISE_OVERSHOOT = 1.4f;

    /// <summary>Share of its rise in which a plank appears.</summary>
    const float FADE_IN = 0.35f;

    /// <summary>Seconds in which the glowing field under a plank fades in and out.</summary>
    const float FIELD_FADE = 0.6f;

    /// <summary>Maximum number of rounds in which a new row is moved clear of all others.</summary>
    const int PASSES = 8;

    sealed class Slot(MemoryPlank plank, int index)
    {
        public readonly MemoryPlank Plank = plank;
        public readonly int Index = index;

        /// <summary>Place of the plank's lower edge just now.</summary>
        public Vector2 Now;

        /// <summary>Seconds for which the plank has bobbed.</summary>
        public float BobT;

        /// <summary>How far the plank has risen, and how strong the field under it is, 0 to 1.</summary>
        public float Rise, Field;

        /// <summary>The hero to whom the plank is flying.</summary>
        public Protagonist To;

        /// <summary>Whether the plank has risen and nobody has taken it or is taking it.</summary>
        public bool Waiting => Rise >= 1 && !Plank.Busy && !Plank.Taken;
    }

    [Party] public static readonly List<LostPlanks> All = [];

    readonly List<Slot> slots = [];

    /// <summary>Planks that the row was made of. The others keep their places when one leaves.</summary>
    int total;

    /// <summary>Whether the planks rise from the ground at first, instead of floating at once.</summary>
    bool fresh;

    /// <summary>Seconds since the row was made, and the x from which its planks rise.</summary>
    float t, riseX;

    /// <summary>The hero who is collecting the row, and the seconds since the last plank reached him.</summary>
    Protagonist chainTo;
    float chainT;

    /// <summary>Number of planks left. One that flies to a backpack with room for it is no longer counted.</summary>
    public int Count => slots.Count(static slot => slot.Plank.Lives() && !slot.Plank.InPack);

    /// <summary>Half the row's width in pixels. The places of planks that are gone count, too.</summary>
    public float HalfWidth => total * GAP / 2;

    /// <summary>Lets n planks rise from x, and float beside others that are there already.</summary>
    public static LostPlanks Drop(World w, float x, int n)
    {
        if (!w.Lives() || n < 1) return null;
        var row = Make(w.Stage, Beside(w, x, n), n, fresh: true);
        row.riseX = x;
        return row;
    }

    /// <summary>
    /// Returns an x near this one at which a new row of n planks lies clear of the others. If no walker could get there, as
    /// beyond the end of the map or a strait, the row gives way towards the base instead.
    /// </summary>
    static float Beside(World w, float x, int n)
    {
        float free = Beside(w.Stage, x, n, way: 0);
        return Water.Ashore(w.HoldX(free), w.HomeX) == free ? free : Beside(w.Stage, x, n, way: Maths.Side(w.HomeX - x));
    }

    /// <param name="way">The side to which the row gives way, −1 or 1; 0 for the one on which it lies.</param>
    static float Beside(SceneObject stage, float x, int n, int way)
    {
        for (int pass = 0; pass < PASSES; pass++)
            foreach (var row in All)
            {
                float apart = (n + row.total) * GAP / 2;
                if (row.Object.Parent != stage || row.Count == 0 || Math.Abs(x - row.X) >= apart) continue;
                x = row.X + apart * (way != 0 ? way : x < row.X ? -1 : 1);
            }
        return x;
    }

    /// <summary>Makes a row of n planks. Fresh ones rise first, others float at once.</summary>
    public static LostPlanks Make(SceneObject stage, float x, int n, bool fresh)
    {
        var row = new SceneObject("LostPlanks", stage).Add<LostPlanks>();
        row.Init(x, n, fresh);
        return row;
    }

    void Init(float x, int n, bool rising)
    {
        (X, riseX, fresh, total) = (x, x, rising, Math.Max(n, 1));
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        field = new(Object, Band, smooth: true);
        for (int i = 0; i < total; i++)
        {
            var plank = new SceneObject("MemoryPlank").Add<MemoryPlank>();
            plank.Init(Object, Band + L_MAIN, World.LitMaterial, ORDER_SHOT);
            plank.BreathShift = BREATH_SHIFT * i;
            slots.Add(new(plank, i) { Rise = fresh ? 0 : 1, Field = fresh ? 0 : 1 });
        }
        All.Add(this);
    }

    public LostPlanksSave Capture() => new() { x = X, n = Count };

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        float dt = Time.Delta;
        t += dt;
        field.Begin();
        foreach (var slot in slots)
            if (slot.Plank.Lives()) Step(w, slot, dt);
        field.End();

        for (int i = slots.Count - 1; i >= 0; i--)
        {
            if (slots[i].Plank.Alive() is { Taken: false } or { Busy: true }) continue;
            slots[i].Plank.Alive()?.Object.Discard();
            slots.RemoveAt(i);
        }
        if (slots.Count > 0)
        {
            Chain(dt);
            return;
        }
        Log.Info($"Потерянные планки забраны @{Maths.RoundInt(X)}");
        Object.Discard();
    }

    void Step(World w, Slot slot, float dt)
    {
        var plank = slot.Plank;
        bool wasBusy = plank.Busy;
        if (fresh) slot.Rise = Maths.Clamp01((t - RISE_DELAY - RISE_STEP * slot.Index) / RISE_TIME);
        if (!wasBusy) Float(slot, dt);
        (plank.Bottom, plank.Present, plank.Alpha) = (slot.Now, slot.Rise > 0, Ease.Smooth(slot.Rise / FADE_IN));
        plank.Range = slot.Rise >= 1 ? GameConfig.I.pack.lostPlankDist : 0;

        var hero = slot.To ?? Taker(w, slot.Now.X);
        plank.Step(dt, hero);
        if (plank.Flying && slot.To == null) (slot.To, chainTo, chainT) = (hero, hero, 0);
        // Its flight ended without a place in the backpack, so the others stay.
        if (wasBusy && !plank.Busy && !plank.Taken) chainTo = null;
        if (!plank.Busy) slot.To = null;

        slot.Field = Maths.Toward(slot.Field, slot.Waiting ? 1 : 0, dt / FIELD_FADE);
        if (slot.Field > 0 && P.Seen(slot.Now.X - GAP, 0, slot.Now.X + GAP, slot.Now.Y)) DrawField(slot);
    }

    void Float(Slot slot, float dt)
    {
        slot.BobT += dt;
        float x = X + (slot.Index - (total - 1) / 2f) * GAP, riseK = Ease.Smooth(slot.Rise);
        float y = Math.Max(0, GameConfig.I.pack.lostPlankHeight) + slot.Index % 2 * STAGGER;
        float bob = riseK * BOB_AMP * Maths.Sin(2 * Maths.PI * (slot.BobT / BOB_PERIOD + BOB_SPREAD * slot.Index));
        float risen = Maths.LerpUnclamped(RISE_FROM, y, Ease.OutBack(slot.Rise, RISE_OVERSHOOT));
        slot.Now = new(Maths.Lerp(riseX, x, riseK), risen + bob);
    }

    /// <summary>
    /// Whether the walker can take planks at all, however far away it is and however full its backpack. Without its pilot it
    /// can't, as while he sits in the titan.
    /// </summary>
    static bool Takes(Protagonist hero) => hero.Lives() && hero.Machine && !hero.Offline && !hero.Concealed;

    static Protagonist Taker(World w, float x)
    {
        Protagonist best = null;
        foreach (var hero in w.Walkers())
            if (Takes(hero) && (best == null || GoesFirst(hero, best, x))) best = hero;
        return best;
    }

    /// <summary>Whether a plank is offered to a hero and not to the other: only he can take it, or he is nearer.</summary>
    static bool GoesFirst(Protagonist hero, Protagonist other, float x)
    {
        float reach = GameConfig.I.pack.lostPlankDist;
        bool can = hero.CanTakePlank(x, reach);
        return can != other.CanTakePlank(x, reach) ? can : Math.Abs(hero.X - x) < Math.Abs(other.X - x);
    }

    /// <summary>Sends the rest of the row after the first plank, the nearest first.</summary>
    void Chain(float dt)
    {
        if (chainTo == null) return;
        if (slots.Exists(static slot => slot.Plank.Busy)) chainT = 0;
        else if (!Takes(chainTo)) chainTo = null;
        else if ((chainT += dt) >= GameConfig.I.pack.lostPlankGap) PullNext();
    }

    /// <summary>Sends the nearest plank. If that is out of reach, so are all others, and the row ends.</summary>
    void PullNext()
    {
        var next = slots.Where(slot => slot.Waiting).MinBy(slot => Math.Abs(slot.Now.X - chainTo.X));
        bool inReach = next != null && Math.Abs(next.Now.X - chainTo.X) < GameConfig.I.pack.lostPlankDist;
        if (inReach && next.Plank.PullTo(chainTo)) (next.To, chainT) = (chainTo, 0);
        else chainTo = null;
    }

    protected override void OnGone() => All.Remove(this);
}
