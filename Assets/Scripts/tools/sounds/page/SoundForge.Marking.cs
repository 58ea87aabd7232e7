namespace Tarnwel;

// Accepting a variant, dropping it, and ordering a new one.
public sealed partial class SoundForge
{
    /// <summary>Sets a mark, or takes it away when it is there.</summary>
    void Toggle(Entry sound, string key, string state)
    {
        if (marks[key] == state) marks.Remove(key);
        else
        {
            marks[key] = state;
            if (IsRegen(state)) favs.Remove(key);
            if (state == OK && sound.made < 2) AcceptOnly(sound, key);
        }
        PaintMarks(sound);
        Save();
        if (knobsOpen == sound.id) Relayout?.Invoke();
    }

    /// <summary>
    /// Takes the mark from all other accepted variants. Called for a sound that doesn't ship with several variants (made is below
    /// 2): only one can be accepted. Of a sound that does, the game plays all that are accepted.
    /// </summary>
    void AcceptOnly(Entry sound, string key)
    {
        for (int variant = 1; variant <= Count(sound); variant++)
            if (Key(sound, variant) != key && marks[Key(sound, variant)] == OK) marks.Remove(Key(sound, variant));
    }

    void ToggleFav(string key)
    {
        Switch(favs, key);
        Paint(key);
        Save();
    }

    /// <summary>Makes a plain variant a favourite, a favourite one dropped, and a dropped one plain again.</summary>
    void CycleDrop(Entry sound, string key)
    {
        if (marks[key] == DROP) Toggle(sound, key, DROP);
        else if (!favs.Contains(key)) ToggleFav(key);
        else
        {
            favs.Remove(key);
            Toggle(sound, key, DROP);
        }
    }

    void AskRegenAll() => menu.Ask("Перегенерировать всё", "Все звуки, кроме принятых, избранных и New, сгенерируются заново.",
        "Перегенерировать", ICON_REGEN, SettingsMenu.Tone.Warn, RegenAll);

    /// <summary>
    /// Marks all variants to be made again, except new ones (IsNew) and those that are accepted, dropped or favourites. A source
    /// that was chosen for one of them is forgotten.
    /// </summary>
    void RegenAll()
    {
        bool any = false;
        foreach (var sound in AllSounds)
        {
            var notNew = Living(sound).Where(variant => !IsNew(sound, variant)).Select(variant => Key(sound, variant));
            var open = notNew.Where(key => !favs.Contains(key) && marks[key] is not (OK or REGEN or DROP)).ToList();
            if (open.Count == 0) continue;
            foreach (string key in open) marks[key] = REGEN;
            PaintMarks(sound);
            any = true;
        }
        if (any) Save();
    }

    void ShowVariantMenu(Entry sound, int variant, Vector2 point)
    {
        string key = Key(sound, variant), state = marks[key];
        MenuItem Mark(string icon, string title, string mark) => new(icon, title, state == mark, () => Toggle(sound, key, mark));
        List<MenuItem> items =
        [
            new(ICON_FAV, "Избранное", favs.Contains(key), () => ToggleFav(key)),
            Mark(ICON_DROP, "Удалить", DROP),
            new(ICON_NEXT, "Быстрая замена звука", Ticked: false, () => LiveSwap(sound, variant)),
            Mark(ICON_REGEN, "Похожее", REGEN),
            Mark(ICON_WANT_NEW, "Неожиданное", REGEN_NEW),
            Mark(ICON_FREE, "Фрисаунд", REGEN_FREE),
            Mark(ICON_AI, "Нейросеть", REGEN_AI),
            Mark(ICON_SN, "Sonniss", REGEN_SN),
            new(ICON_PL_ADD, "Добавить в Мой плейлист", Ticked: false, Act: null),
            new(ICON_COPY, "Копировать", Ticked: false, () => CopyVariant(sound, variant)),
        ];
        if (SoundPlaylist.Find(SoundPlaylist.Clipboard) != null)
            items.Add(new(ICON_PL_PASTE, "Вставить", Ticked: false, () => PasteFromPlaylist(sound, variant)));
        List<MenuItem> categories = [new("", "Без категорий", Ticked: false, () => AddToPlaylist(sound, variant, cat: 0))];
        foreach (var category in SoundPlaylist.Cats)
            categories.Add(new("", category.name, Ticked: false, () => AddToPlaylist(sound, variant, category.id)));
        ShowMenu(items, point, items.FindIndex(i => i.Icon == ICON_PL_ADD), categories);
    }
}
