using static Tarnwel.CheatIcons;

namespace Tarnwel;

// The cards of machines and those of creatures drop down below the orders of their side: all kinds, and the parts of the chosen
// one. A click chooses. A double click sends one out: on a kind, of random parts; on a part, of the chosen ones.
public sealed partial class PolygonPanel
{
    const int CARDS_IN_ROW = 12;

    /// <summary>Pixels from the top of the biomes' icons to the first row of cards, and from card to card, across and down.</summary>
    const float CARDS_DOWN = 80, STEP = SIZE + GAP;

    /// <summary>The cards of one side. right: they end at the panel's right edge. cards: returns them.</summary>
    sealed class Deck(string name, bool right, Func<List<Polygon.Card>> cards)
    {
        public readonly string Name = name;
        public List<Polygon.Card> Cards => cards();
        public Polygon.Card Chosen { get => field ?? Cards[0]; set; }

        /// <summary>Pixels from the panel's left edge to the deck.</summary>
        public float Left => right ? WIDTH - RowWidth(Cards.Count) : 0;

        /// <summary>Rows of cards on the screen: those of all kinds, and those of the chosen kind's parts.</summary>
        public readonly List<UiObject> Kinds = [], Parts = [];
    }

    Deck crewDeck, foeDeck;

    static float RowWidth(int cards) => Math.Min(cards, CARDS_IN_ROW) * STEP - GAP;

    /// <summary>Describes the panel's button that drops a deck's cards down, or takes them away.</summary>
    Key DeckKey(Deck deck, string tip) => new(DropDown, tip, () => Toggle(deck), () => deck.Kinds.Count > 0);

    void Toggle(Deck deck)
    {
        if (deck.Kinds.Count > 0)
        {
            TakeAway(deck.Kinds);
            TakeAway(deck.Parts);
            return;
        }
        foreach (var cards in deck.Cards.Chunk(CARDS_IN_ROW))
        {
            var row = CardRow(deck, deck.Kinds);
            for (int i = 0; i < cards.Length; i++)
            {
                var card = cards[i];
                CardButton(row, deck.Left + i * STEP, Frame(card.Sheet, 0), card.Title, () => Choose(deck, card),
                    () => deck.Chosen == card, () => card.Send(null));
            }
        }
        ShowParts(deck);
    }

    static void TakeAway(List<UiObject> rows)
    {
        foreach (var row in rows) row.Discard();
        rows.Clear();
    }

    void Choose(Deck deck, Polygon.Card card)
    {
        if (deck.Chosen == card) return;
        deck.Chosen = card;
        if (deck.Kinds.Count > 0) ShowParts(deck);
    }

    /// <summary>Lays out the parts of the chosen card below it, or further left if there is too little room.</summary>
    void ShowParts(Deck deck)
    {
        TakeAway(deck.Parts);
        var card = deck.Chosen;
        float cardX = deck.Cards.IndexOf(card) % CARDS_IN_ROW * STEP;
        for (int i = 0; i < card.Groups.Count; i++)
        {
            int group = i;
            var (title, parts) = card.Groups[group];
            var row = CardRow(deck, deck.Parts);
            float x = deck.Left + Math.Max(0, Math.Min(cardX, RowWidth(deck.Cards.Count) - RowWidth(parts.Count)));
            for (int part = 0; part < parts.Count; part++)
            {
                int number = part;
                CardButton(row, x + part * STEP, Portrait(parts[part].Icon), $"{title}: {parts[part].Title}",
                    () => card.Picks[group] = number, () => card.Picks[group] == number, () => card.Send(card.Picks));
            }
        }
    }

    UiObject CardRow(Deck deck, List<UiObject> rows)
    {
        int above = deck.Kinds.Count + deck.Parts.Count;
        var row = Row(deck.Name, CARDS_DOWN + above * STEP, new(WIDTH, SIZE));
        rows.Add(row);
        return row;
    }

    void CardButton(UiObject row, float x, Action<UiObject, Color> icon, string tip,
        Action choose, Func<bool> chosen, Action send) =>
        CheatIcons.Button(row, new(x, 0), SIZE, icon, choose, chosen, tip, ShowTip, twice: send);

    /// <summary>Sends out what was put together in the popup, and chooses the same kind and parts on the cards.</summary>
    /// <param name="picks">Index of the part in each group. Below 0 it is left to chance, and the card keeps its own.</param>
    void PickFoe(int number, int[] picks)
    {
        if (foeDeck.Cards.Find(card => card.Number == number) is { } card)
        {
            Choose(foeDeck, card);
            for (int i = 0; i < card.Picks.Length && i < picks?.Length; i++)
                if (picks[i] >= 0) card.Picks[i] = picks[i];
        }
        polygon.PickFoe(number, picks);
    }
}
