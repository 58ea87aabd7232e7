namespace Tarnwel;

// Accepting a variant, dropping it, and ordering a new one.
public sealed partial class SoundForge
{
    /// <summary>Sets a mark, or takes it away when it is there.</summary>
    void Toggle(Entry e, string key, string state)
    {
        if (marks[key] == state) marks.Remove(key);
        else
        {
            marks[key] = state;
            if (IsRegen(state)) favs.Remove(key);
            if (state == OK && (e.layers?.Count ?? 0) < 2) AcceptOnly(e, key);
        }
        PaintMarks(e);
        Save();
        if (knobsOpen == e.id) Relayout?.Invoke();
    }

    /// <summary>A sound of one clip has one accepted variant.</summary>
    void AcceptOnly(Entry e, string key)
    {
        for (int v = 1; v <= Count(e); v++)
            if (Key(e, v) != key && marks[Key(e, v)] == OK) marks.Remove(Key(e, v));
    }

    void ToggleFav(string key)
    {
        Switch(favs, key);
        Paint(key);
        Save();
    }

    /// <summary>Makes a plain variant a favourite, a favourite one dropped, and a dropped one plain again.</summary>
    void CycleDrop(Entry e, string key)
    {
        if (marks[key] == DROP) Toggle(e, key, DROP);
        else if (!favs.Remove(key)) ToggleFav(key);
        else Toggle(e, key, DROP);
    }

    void AskRegenAll() => menu.Ask("Перегенерировать всё", "Все звуки, кроме принятых, избранных и New, сгенерируются заново.",
        "Перегенерировать", ICON_REGEN, SettingsMenu.Tone.Warn, RegenAll);

    void RegenAll()
    {
        bool any = false;
        foreach (var e in Events)
        {
            var open = All(Count(e)).Where(v => Alive(e, v) && !IsNew(e, v)).Select(v => Key(e, v))
                .Where(k => !favs.Contains(k) && marks[k] is not (OK or REGEN or DROP)).ToList();
            if (open.Count == 0) continue;
            foreach (string key in open) marks[key] = REGEN;
            PaintMarks(e);
            any = true;
        }
        if (any) Save();
    }

    void ShowVariantMenu(Entry e, int v, Vector2 point)
    {
        string key = Key(e, v), state = marks[key];
        MenuItem Mark(string icon, string title, string mark) => new(icon, title, state == mark, () => Toggle(e, key, mark));
        List<MenuItem> items =
        [
            new(ICON_FAV, "Избранное", favs.Contains(key), () => ToggleFav(key)),
            Mark(ICON_DROP, "Удалить", DROP),
            new(ICON_NEXT, "Быстрая замена звука", Ticked: false, () => LiveSwap(e, v)),
            Mark(ICON_REGEN, "Похожее", REGEN),
            Mark(ICON_WANT_NEW, "Неожиданное", REGEN_NEW),
            Mark(ICON_FREE, "Фрисаунд", REGEN_FREE),
            Mark(ICON_AI, "Нейросеть", REGEN_AI),
            Mark(ICON_SN, "Sonniss", REGEN_SN),
            new(ICON_PL_ADD, "Добавить в Мой плейлист", Ticked: false, null),
            new(ICON_COPY, "Копировать", Ticked: false, () => CopyVariant(e, v)),
        ];
        if (SoundPlaylist.Find(SoundPlaylist.Clipboard) != null)
            items.Add(new(ICON_PL_PASTE, "Вставить", Ticked: false, () => PasteFromPlaylist(e, v)));
        List<MenuItem> categories = [new("", "Без категорий", Ticked: false, () => AddToPlaylist(e, v, 0))];
        foreach (var category in SoundPlaylist.Cats)
            categories.Add(new("", category.name, Ticked: false, () => AddToPlaylist(e, v, category.id)));
        ShowMenu(items, point, items.FindIndex(i => i.Icon == ICON_PL_ADD), categories);
    }
}
