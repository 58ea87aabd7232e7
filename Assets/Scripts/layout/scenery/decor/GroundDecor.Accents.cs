namespace Tarnwel;

// Flowers and other plants that stand out of the meadow. They are dealt like cards, so that no two alike stand near each other.
public sealed partial class GroundDecor
{
    /// <summary>Width in pixels of a slot, which has room for one plant.</summary>
    const float ACCENT_STEP = 27;

    /// <summary>Share of a slot that stays free at either end.</summary>
    const float ACCENT_MARGIN = 0.2f;

    /// <summary>Number of remembered decks above which all are forgotten.</summary>
    const int DECKS_KEPT = 64;

    // Keys of random numbers (see Rnd): for where in its slot a plant stands, for the density above which it grows, and for the
    // order of a deck.
    const int ACCENT_WHERE = 71, ACCENT_ROLL = 72, SHUFFLED = 77;

    static readonly Piece[] ACCENTS =
    [
        .. Kinds("bloom", 7, fps: 16, sink: 2, stem: true),
        .. Kinds("rose",  5, fps: 16, sink: 2, stem: false),
        .. Kinds("spike", 5, fps: 16, sink: 2, stem: true),
        .. Kinds("moss",  5, fps: 6,  sink: 3, stem: false),
        .. Kinds("puff",  5, fps: 12, sink: 2, stem: true),
        .. Kinds("fern",  5, fps: 9,  sink: 2, stem: false),
        .. Kinds("sedge", 5, fps: 13, sink: 2, stem: false),
        .. Kinds("vine",  5, fps: 10, sink: 3, stem: false),
        .. Kinds("reed",  5, fps: 10, sink: 2, stem: false),
    ];

    [Lasting(Because.CACHE)] static readonly Dictionary<int, int[]> decks = [];

    /// <summary>All cards. Those in the first half of this list are in the first half of every deck.</summary>
    [Lasting(Because.CACHE)] static int[] split;

    /// <summary>The value of PartySalt for which the decks were dealt.</summary>
    [Lasting(Because.CACHE)] static int deckSalt;

    /// <summary>Share of the slots that have a plant where the meadow is densest.</summary>
    static float AccentK => Maths.Clamp01(GameConfig.I.tree.lawnAccents / 100);

    /// <summary>A number that differs from party to party, so that each has its own flowers. The factors are primes.</summary>
    static int PartySalt => unchecked(StandSalt * 7919 + World.Seed * 92821 + 17);

    static IEnumerable<Piece> Kinds(string name, int count, float fps, int sink, bool stem) =>
        Enumerable.Range(1, count)
            .Select(n => new Piece($"decor_lawn_{name}{n}", Weight: 1, SWAY_FRAMES, fps, Sink: sink, Stem: stem));

    void DrawAccent(int slot, Meadow meadow)
    {
        int salt = unchecked(PartySalt + slot * 7919);
        float within = ACCENT_MARGIN + Rnd(salt, ACCENT_WHERE) * (1 - 2 * ACCENT_MARGIN), x = (slot + within) * ACCENT_STEP;
        float density = AccentK * meadow.At(x), roll = Rnd(salt, ACCENT_ROLL);
        if (density <= roll) return;
        var piece = AccentAt(slot);
        if (UnderThing(piece, x)) return;
        Place(meadow, new(piece, salt, x, roll, ORDER_ACCENT), density, risen: AccentK * meadow.Was(x));
    }

    /// <summary>Returns the plant of a slot: the slots count through one deck after the other.</summary>
    static Piece AccentAt(int slot)
    {
        int card = Maths.Repeat(slot, ACCENTS.Length);
        return ACCENTS[Deck((slot - card) / ACCENTS.Length)[card]];
    }

    /// <summary>
    /// Returns a shuffled deck. Each half is shuffled by itself, so a deck never ends with a card that begins the next.
    /// </summary>
    static int[] Deck(int number)
    {
        int salt = PartySalt;
        if (split == null || deckSalt != salt)
        {
            decks.Clear();
            (deckSalt, split) = (salt, Shuffle([.. Enumerable.Range(0, ACCENTS.Length)], unchecked(salt * 31 + 7)));
        }
        if (decks.TryGetValue(number, out var deck)) return deck;
        if (decks.Count > DECKS_KEPT) decks.Clear();
        int half = (split.Length + 1) / 2, seed = unchecked(salt + number * 7919);
        return decks[number] = [.. Shuffle(split[..half], unchecked(seed + 1)), .. Shuffle(split[half..], unchecked(seed + 2))];
    }

    static int[] Shuffle(int[] cards, int seed)
    {
        for (int i = cards.Length - 1; i > 0; i--)
        {
            int j = Math.Min(i, Maths.FloorInt(Rnd(unchecked(seed + i * 131), SHUFFLED) * (i + 1)));
            (cards[i], cards[j]) = (cards[j], cards[i]);
        }
        return cards;
    }
}
