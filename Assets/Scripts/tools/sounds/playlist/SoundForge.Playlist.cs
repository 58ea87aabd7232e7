namespace Tarnwel;

// Sounds come into the developer's playlist, are heard there, and go back into variants.
public sealed partial class SoundForge
{
    /// <summary>Whether the sounds of the playlist play as loops.</summary>
    bool plLoopAll;

    /// <summary>Id of the sound whose knobs are open; −1 for none.</summary>
    int playlistKnobs = -1;

    /// <summary>Id of the category whose name is being written; −1 for none.</summary>
    int plEditCat = -1;

    readonly Dictionary<(int id, SoundShape.Knobs, bool loop), AudioClip> playlistClips = [];

    static string PlaylistKey(SoundPlaylist.Item it) => PLAYLIST + it.id;

    /// <param name="cat">Id of the playlist's category that gets the sound; 0 for none.</param>
    void AddToPlaylist(Entry sound, int variant, int cat)
    {
        if (Collect(sound, variant, SoundPlaylist.Add) is not { } item) return;
        if (cat != 0) SoundPlaylist.Move(item.id, cat, beforeId: -1);
        RebuildPlaylist();
    }

    /// <summary>Puts a variant into the clipboard, as a sound that the playlist keeps but doesn't show.</summary>
    void CopyVariant(Entry sound, int variant)
    {
        if (Collect(sound, variant, SoundPlaylist.AddTemp) is { } item) SoundPlaylist.Clipboard = item.id;
    }

    /// <param name="src">Title and number of the variant, for whoever reads the playlist's file.</param>
    /// <param name="origin">Key of the variant.</param>
    delegate SoundPlaylist.Item MakeItem(AudioClip clip, string name, string src, SoundShape.Knobs knobs, bool loop,
        string origin);

    /// <summary>Puts a variant's sound into the playlist by one of the playlist's two ways to add; null if that fails.</summary>
    SoundPlaylist.Item Collect(Entry sound, int variant, MakeItem add)
    {
        string key = Key(sound, variant);
        if (cutting == key)
        {
            Tell("кусок ещё режется — через секунду можно копировать");
            return null;
        }
        if (PieceOrClip(sound, variant) is not { } clip)
        {
            Toast("У этого места нет звука");
            return null;
        }
        string name = $"{sound.title} {variant}", source = $"{sound.title} · место {variant}";
        var item = add(clip, name, source, KnobsOf(key), sound.loop, origin: key);
        if (item == null) Toast("Плейлист не записался: нужна папка настроек рядом с игрой");
        return item;
    }

    /// <summary>Has the sound program put the copied sound into a variant. When that is done, the sound's knobs follow.</summary>
    void PasteFromPlaylist(Entry sound, int variant)
    {
        string key = Key(sound, variant);
        if (SoundPlaylist.Find(SoundPlaylist.Clipboard) is not { } item)
            Toast("Буфер пуст: скопируй звук в плейлисте кнопкой «Копирование»");
        else if (!SoundLive.Busy(key))
        {
            pasteKnobs[key] = item.knobs.Mend();
            SoundLive.SetPaste(key, item.id);
            LiveStart(sound, [key]);
            if (SoundLive.Busy(key)) return;
            // Nothing was started, so the variant's next new recording must not become this copy.
            pasteKnobs.Remove(key);
            SoundLive.DropPaste(key);
        }
    }

    /// <summary>Plays a sound of the playlist, or stops it if it plays already.</summary>
    void PlayPlaylist(SoundPlaylist.Item it)
    {
        bool wasOn = playing == PlaylistKey(it) && voice.Playing;
        Silence();
        if (wasOn) return;
        if (SoundPlaylist.Clip(it.id) is not { } clip)
        {
            Toast("Звук плейлиста не прочитался: нет файла " + it.file);
            return;
        }
        (voice.Clip, voice.Loop, voice.Pitch, voiceGain.Gain) = (PlaylistShaped(it, clip), plLoopAll, 1, 1);
        voice.Play();
        playing = PlaylistKey(it);
        MarkItem(it.id, ICON_PAUSE, SettingsMenu.ACCENT);
    }

    /// <summary>Returns the sound as its knobs shape it. Of each sound, only the last such clip is kept, and one that plays.</summary>
    AudioClip PlaylistShaped(SoundPlaylist.Item it, AudioClip clip)
    {
        var knobs = it.knobs.Mend();
        if (knobs.IsNeutral) return clip;
        var tag = (it.id, knobs, plLoopAll);
        if (playlistClips.GetValueOrDefault(tag).Alive() is { } known) return known;
        if (SoundSamples.Mono(clip) is not { } mono) return clip;
        float[] shaped = SoundShape.Render(mono, clip.Rate, knobs, SoundShape.Knobs.Neutral, plLoopAll);
        foreach (var (old, was) in playlistClips.Where(p => p.Key.id == it.id && p.Value != voice.Clip).ToArray())
        {
            if (was.Lives()) Assets.Unload(was);
            playlistClips.Remove(old);
        }
        return playlistClips[tag] = new($"playlist{it.id}~", shaped, channels: 1, clip.Rate);
    }

    /// <summary>Goes on playing a sound with its new knobs, or begins to play it.</summary>
    void RehearPlaylist(int id)
    {
        if (SoundPlaylist.Find(id) is not { } it || SoundPlaylist.Clip(id) is not { } clip) return;
        if (playing != PlaylistKey(it)) PlayPlaylist(it);
        else if (voice.Playing) Exchange(PlaylistShaped(it, clip));
    }

    void TurnPlaylistKnob(SoundPlaylist.Item it, int index, int value)
    {
        SoundPlaylist.SetKnobs(it.id, KNOB_DEFS[index].Set(it.knobs.Mend(), value));
        PaintKnobs(PlaylistKey(it));
        RenderSoon(PlaylistKey(it));
    }

    void AskPlaylistKnobsZero(SoundPlaylist.Item it)
    {
        if (it.knobs.Mend().IsNeutral) return;
        menu.Ask("Обнулить ручки?", "Все ручки этого звука встанут в ноль.", "Обнулить", ICON_BACK, SettingsMenu.Tone.Warn, () =>
        {
            SoundPlaylist.SetKnobs(it.id, SoundShape.Knobs.Neutral);
            PaintKnobs(PlaylistKey(it));
            RenderNow(PlaylistKey(it));
        });
    }

    /// <summary>Puts a sound into the clipboard, or takes it out if it is there already.</summary>
    void CopyPlaylist(SoundPlaylist.Item it)
    {
        SoundPlaylist.Clipboard = SoundPlaylist.Clipboard == it.id ? -1 : it.id;
        foreach (var (id, view) in plItems) Show(view.Copied, id == SoundPlaylist.Clipboard);
    }

    void RemoveFromPlaylist(SoundPlaylist.Item it)
    {
        if (playing == PlaylistKey(it)) Stop();
        if (playlistKnobs == it.id) playlistKnobs = -1;
        SoundPlaylist.Remove(it.id);
        RebuildPlaylist();
    }

    void TogglePlaylistKnobs(SoundPlaylist.Item it)
    {
        playlistKnobs = playlistKnobs == it.id ? -1 : it.id;
        RebuildPlaylist();
    }

    void ShowPlaylistMenu(SoundPlaylist.Item it, Vector2 point) => ShowMenu(
    [
        new(ICON_COPY, "Копировать", SoundPlaylist.Clipboard == it.id, () => CopyPlaylist(it)),
        new(ICON_KNOBS, "Ручки звучания", playlistKnobs == it.id, () => TogglePlaylistKnobs(it)),
        new(ICON_DROP, "Удалить", Ticked: false, () => RemoveFromPlaylist(it)),
    ], point);

    void AddPlaylistCategory()
    {
        plEditCat = SoundPlaylist.AddCategory("Новая категория").id;
        RebuildPlaylist();
        // The shorter column has got it, so it may be far above the list's end.
        var card = plZones.Find(zone => zone.Category == plEditCat);
        plScroll.Offset = Math.Min(card.Top, Math.Max(plScroll.Offset, card.Bottom - plScroll.ViewHeight));
    }

    void FinishCategoryName(int id, string value)
    {
        value = (value ?? "").Trim();
        if (value != "") SoundPlaylist.RenameCategory(id, value);
        if (plEditCat == id) plEditCat = -1;
        plRebuild = true;
    }

    void ShowCategoryMenu(int id, Vector2 point) => ShowMenu(
    [
        new(ICON_PLAYLIST, "Переименовать", Ticked: false, () =>
        {
            plEditCat = id;
            RebuildPlaylist();
        }),
        new(ICON_DROP, "Удалить категорию", Ticked: false, () =>
        {
            SoundPlaylist.RemoveCategory(id);
            RebuildPlaylist();
        }),
    ], point);
}
