namespace Tarnwel;

// The shelf that the pause menu opens: a column of all that the party has got, the first at the bottom.
public sealed partial class AchievementToast
{
    /// <summary>Seconds between two cards as they come; they leave twice as quickly.</summary>
    const float SHELF_STAGGER = 0.045f;

    /// <summary>Share of its way that the scrolling still has to go after a sixtieth of a second.</summary>
    const float SCROLL_KEEPS = 0.8f;

    readonly List<Card> shelf = [];
    readonly List<Achievements.Kind> got = [];
    bool shelfOn;

    /// <summary>Pixels of the screen below the shelf.</summary>
    float shelfBase;

    /// <summary>Number of cards by which the shelf is scrolled, and by which it shall be.</summary>
    float scroll, scrollWant;

    public static bool ShelfOpen => I.Lives() && I.shelfOn;

    float MaxScroll => shelf.Count == 0
        ? 0
        : Math.Max(0, shelfBase + SlotY(shelf.Count - 1) + unit * (size.Y + MARGIN) - Display.Height) / CardStep;

    /// <summary>Opens the shelf, unless the party has no achievements yet.</summary>
    /// <param name="baseY">Pixels of the screen below the shelf.</param>
    public static void ShowShelf(float baseY)
    {
        if (I.Lives() && !I.shelfOn) I.OpenShelf(baseY);
    }

    /// <param name="steps">Number of cards; positive to see higher ones.</param>
    public static void ScrollShelf(float steps)
    {
        if (ShelfOpen) I.scrollWant = Math.Clamp(I.scrollWant + steps, 0, I.MaxScroll);
    }

    public static void HideShelf()
    {
        if (ShelfOpen) I.CloseShelf();
    }

    void OpenShelf(float baseY)
    {
        shelf.ForEach(Free);
        shelf.Clear();
        Achievements.GotList(got);
        // An empty shelf would be invisible, and yet take the keys.
        (shelfOn, shelfBase, scroll, scrollWant) = (got.Count > 0, baseY, 0, 0);
        foreach (var kind in got)
        {
            var card = Fill(kind);
            (card.shelf, card.slot, card.t) = (true, shelf.Count, -SHELF_STAGGER * shelf.Count);
            shelf.Add(card);
            Tick(card, dt: 0);
        }
        if (!shelfOn) return;
        Sfx.Ui(SOUND);
        // Cards that have just been earned make room: they stand where the shelf comes in.
        foreach (var card in cards) card.t = Math.Max(card.t, LeaveAt(card));
    }

    void CloseShelf()
    {
        shelfOn = false;
        foreach (var card in shelf) card.leaveAt = Math.Max(SlideTime, card.t) + card.slot * SHELF_STAGGER / 2;
    }
}
