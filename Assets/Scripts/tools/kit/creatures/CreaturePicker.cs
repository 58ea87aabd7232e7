namespace Tarnwel;

/// <summary>Chooses creatures, by biome, whole or part by part.</summary>
public static partial class CreaturePicker
{
    public const string ICON_NOBODY = "\uE051";

    /// <summary>The colour of the skull that kills all creatures.</summary>
    static readonly Color REAP = new(0.92f, 0.2f, 0.52f);

    /// <summary>
    /// Opens a palette of creatures, which are given by their numbers in the bestiary; 0 is nobody. Discarding the returned shade
    /// closes it. under: the thing that was clicked. current: the creature that is marked as chosen; −1 for a palette that adds
    /// to a list, and marks none. none: whether "nobody" is offered too. taken: creatures that can't be chosen. stay: whether a
    /// click elsewhere leaves the palette open; the wheel then sets how many are wanted, and no creature is marked. drop: called
    /// with a creature that was dragged out, and the point of the screen where it was let go. built: called with a creature whose
    /// parts were chosen one by one, and the number of the option for each part. reap: action of the skull button; null to kill
    /// all creatures. The rest is explained in Picker.Look.
    /// </summary>
    public static UiObject Open(UiObject overlay, UiObject under, int current, bool none, HashSet<int> taken, Action<int> pick,
        bool stay = false, Action<int, Vector2> drop = null, bool cover = false, Action closed = null,
        Action<int, int[]> built = null, float top = float.NaN, Action reap = null)
    {
        return Picker.Open(overlay, under, Items, new()
        {
            Biomes = true, Search = true, Tools = true, Stay = stay, Count = stay, Cover = cover, Top = top, Closed = closed,
            Reap = reap ?? SlayAll, ReapTint = REAP, Kind = "creatures",
        });

        List<Picker.Item> Items()
        {
            List<Picker.Item> items = [];
            if (none) items.Add(new() { Title = "никто", Glyph = ICON_NOBODY, On = current < 1, Click = () => Choose(0) });
            IEnumerable<Bestiary.Card> cards = Bestiary.All;
            if (Picker.ByName) cards = cards.OrderBy(card => card.Title, StringComparer.OrdinalIgnoreCase);
            items.AddRange(cards.Select(Offer));
            return items;
        }

        void Choose(int number)
        {
            // A palette that adds to a list marks none as chosen.
            if (current >= 0) current = number;
            pick(number);
        }

        Picker.Item Offer(Bestiary.Card card)
        {
            int number = card.Number;
            bool on = !stay && number == current;
            return new()
            {
                Title = card.Title, Sub = card.English ?? "", On = on, Held = !on && taken?.Contains(number) == true,
                LivesOn = set => Shows(set, card),
                Avatar = (holder, box, anchor, at) => CreatureAvatar.Fit(Picture(holder, "pic"), card, box, anchor, at),
                Click = () => Choose(number),
                Steps = Steps(card),
                Preview = picks => Parts(card, picks),
                Built = built == null ? null : picks => built(number, picks),
                Drop = drop == null ? null : at => drop(number, at),
            };
        }
    }

    public static void SlayAll()
    {
        if (!World.I.Lives()) return;
        foreach (var enemy in World.I.Enemies.ToArray())
            if (enemy.Lives()) enemy.Slay();
    }
}
