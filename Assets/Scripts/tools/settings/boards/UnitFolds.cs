namespace Tarnwel;

/// <summary>Lays the creatures' cards out in two columns, and folds them without rebuilding anything.</summary>
public sealed class UnitFolds : Component
{
    /// <summary>Seconds in which a card folds or unfolds.</summary>
    const float TIME = 0.24f;

    /// <summary>Canvas units below the last card, besides the gap that every card has.</summary>
    const float BOTTOM_ROOM = 4;

    public sealed class Fold
    {
        public UiObject Card;

        /// <summary>The creature's title, by which the menu remembers the open cards.</summary>
        public string Title;
        public Label Chevron;

        /// <summary>The card's height when it is open and when it is folded.</summary>
        public float Full, Shut;

        /// <summary>Whether the card is in the right column.</summary>
        public bool Right;

        /// <summary>Whether the card is or becomes unfolded. K follows within TIME.</summary>
        public bool Open;

        /// <summary>How far the card is unfolded now, 0 to 1.</summary>
        public float K;
    }

    List<Fold> folds;
    UiObject list;

    /// <summary>
    /// top: y at which both columns begin, 0 or less, as y counts up from the content's upper edge. gap, colGap: gaps under a card
    /// and between the columns. edge: margin beside them.
    /// </summary>
    float top, gap, colGap, edge;

    /// <summary>Returns the y below the cards. The content's height follows them.</summary>
    public float Init(List<Fold> all, UiObject content, float from, float blockGap, float columnGap, float side)
    {
        (folds, list, top, gap, colGap, edge) = (all, content, from, blockGap, columnGap, side);
        return Place();
    }

    /// <summary>Lays the cards out as far as they are unfolded now; returns the y below them.</summary>
    public float Place()
    {
        float left = top, right = top;
        foreach (var fold in folds)
        {
            if (!fold.Card.Lives()) continue;
            float open = Ease.Smooth(fold.K);
            float height = Maths.Lerp(fold.Shut, fold.Full, open);
            if (fold.Right) Put(fold.Card, 0.5f, colGap / 2, -edge, ref right, height);
            else Put(fold.Card, 0, edge, -colGap / 2, ref left, height);
            if (fold.Chevron.Lives()) fold.Chevron.Object.LocalAngle = -90 * open;
        }
        return Math.Min(left, right) - BOTTOM_ROOM;
    }

    void Put(UiObject card, float anchor, float fromLeft, float fromRight, ref float y, float height)
    {
        SettingsMenu.Fill(card, new(anchor, 1), new(anchor + 0.5f, 1), new(fromLeft, y - height), new(fromRight, y));
        y -= height + gap;
    }

    protected override void OnFrame()
    {
        // Removed from the page, this still gets one frame, in which the list already holds another page.
        if (folds == null || Object.Parent == null) return;
        bool moved = false;
        foreach (var fold in folds)
        {
            float wanted = fold.Open ? 1 : 0;
            if (Maths.Near(fold.K, wanted)) continue;
            fold.K = Maths.Toward(fold.K, wanted, Time.RealDelta / TIME);
            moved = true;
        }
        if (!moved) return;
        float y = Place();
        if (list.Lives()) list.Size = list.Size with { Y = -y };
    }
}
