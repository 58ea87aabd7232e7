namespace Tarnwel;

/// <summary>
/// Cards that show achievements in the lower right corner: one by one as they are earned, or all that the party has, on a shelf
/// that the pause menu opens. Lengths are pixels of the plate, the picture behind a card, unless they say otherwise; times are
/// real seconds.
/// </summary>
[NotSaved("плашки достижений: висят секунды")]
public sealed partial class AchievementToast : Component
{
    const int ORDER = 901;

    /// <summary>Cards that can be shown at once; more wait.</summary>
    const int CARDS = 4;

    /// <summary>Pixels from the cards to the screen's edges.</summary>
    const float MARGIN = 6;

    /// <summary>
    /// Seconds that a single long frame counts for at most, so that a card's arrival isn't skipped. If all frames are long, cards
    /// keep to the clock.
    /// </summary>
    const float LONGEST_FRAME = 0.05f;
    const string SOUND = "achievement_unlock";

    [Party] public static AchievementToast I;

    readonly Queue<Achievements.Kind> queue = [];

    /// <summary>Cards that are shown, from the bottom up, and unused ones.</summary>
    readonly List<Card> cards = [], spare = [];
    UiObject layer;

    /// <summary>Seconds until the next card may appear.</summary>
    float wait;

    /// <summary>Seconds of the last frame.</summary>
    float lastDelta;

    /// <summary>Pixels of the screen per pixel of the plate.</summary>
    float unit;

    /// <summary>Size of a card in pixels of the plate.</summary>
    Vector2 size;

    static GameConfig.AchievementCfg Cfg => GameConfig.I.achievements;

    /// <summary>Pixels of the screen from a card to the one above it.</summary>
    float CardStep => unit * (size.Y + Math.Max(0, Cfg.stackGap));

    /// <summary>Pixels of the screen below the highest card's upper edge; 0 if no card has just been earned.</summary>
    public static float Top => I.Alive() is { cards: [.., var highest] } toast ? highest.y + toast.unit * toast.size.Y : 0;

    public static void Create(SceneObject parent) =>
        Canvas.Make("AchievementToast", ORDER, parent).Object.Add<AchievementToast>().Init();

    /// <summary>Shows a card as if it had just been earned, even while the settings hide new ones.</summary>
    public static void Preview(string id)
    {
        if (I.Lives() && Achievements.KindOf(id) is { } kind) I.queue.Enqueue(kind);
    }

    void Init()
    {
        I = this;
        Object.Get<Canvas>().CatchesPointer = false;
        (layer, sparkLayer) = (CornerBox("cards", Object), CornerBox("sparks", Object));
        Achievements.Unlocked += Hear;
    }

    protected override void OnGone()
    {
        Achievements.Unlocked -= Hear;
        if (I == this) I = null;
        // A flight saves the party, and then keeps the cards on the screen while it loads.
        layer.Active = sparkLayer.Active = true;
    }

    /// <summary>Queues a card for an achievement that was just unlocked.</summary>
    void Hear(Achievements.Kind kind)
    {
        if (Cfg.show >= 0.5f) queue.Enqueue(kind);
    }

    protected override void OnFrame()
    {
        float dt = Math.Min(Time.RealDelta, Math.Max(LONGEST_FRAME, lastDelta));
        lastDelta = Time.RealDelta;
        if (wait > 0) wait -= dt;
        if (wait <= 0 && !shelfOn && cards.Count < CARDS && queue.TryDequeue(out var kind)) Begin(kind);
        if (cards.Count > 0 || shelf.Count > 0) Layout();
        // The window may have grown, so that more cards fit.
        if (shelfOn) scrollWant = Math.Min(scrollWant, MaxScroll);
        scroll = Maths.Lerp(scroll, scrollWant, 1 - Kept(SCROLL_KEEPS, dt));
        TickAll(cards, dt);
        TickAll(shelf, dt);
        MoveSparks(dt);
    }

    /// <summary>Hides the cards for the picture that goes with a save.</summary>
    protected override void OnLate() => layer.Active = sparkLayer.Active = !SaveShot.TakingPicture;

    void Begin(Achievements.Kind kind)
    {
        var card = Fill(kind);
        // The cards below may still be on their way down.
        card.y = cards.Count == 0 ? SlotY(0) : Math.Max(SlotY(cards.Count), cards[^1].y + CardStep);
        cards.Add(card);
        wait = Cfg.gap;
        Sfx.Ui(SOUND);
    }

    void TickAll(List<Card> stack, float dt)
    {
        for (int i = 0; i < stack.Count; i++)
        {
            var card = stack[i];
            if (card.shelf) card.y = shelfBase + SlotY(card.slot) - CardStep * scroll;
            else card.y = Maths.Lerp(card.y, SlotY(i), 1 - Kept(DROP_KEEPS, dt));
            if (Tick(card, dt)) continue;
            stack.RemoveAt(i--);
            Free(card);
        }
    }

    /// <summary>Height of a place for a card, in pixels of the screen.</summary>
    float SlotY(int slot) => unit * MARGIN + CardStep * slot;

    /// <summary>
    /// Returns what is left of 1 after dt seconds, if each sixtieth of a second leaves only this share of it.
    /// </summary>
    static float Kept(float share, float dt) => Maths.Pow(share, 60 * dt);

    /// <summary>Makes an object that is placed from its parent's lower left corner.</summary>
    static UiObject CornerBox(string name, SceneObject parent) =>
        new(name, parent) { AnchorMin = default, AnchorMax = default, Pivot = default, Size = default };
}
