using System.Reflection;

namespace Tarnwel;

// Rebuilds the side list and the page when more than single values change: for another tab, say, or another width.
public sealed partial class SettingsMenu
{
    const string MUSIC = "Музыка", EFFECTS_HINT = "Выбери эффект слева, крути числа справа — кадр отзывается сразу";

    /// <summary>
    /// What pages depend on besides their values, now and when the page was built: the sizes of texts, whether the developers'
    /// hotkeys work, the window's scale, as letters are wider or narrower at another one, and the configuration that the rows
    /// edit. The end of a network game replaces it.
    /// </summary>
    (int, int, int, int, bool, float, GameConfig) LookNow =>
        (TITLE_FONT, HINT_FONT, GROUP_FONT, SUBGROUP_FONT, GameConfig.I.input.Hk, canvas.ScaleFactor, GameConfig.I);
    (int, int, int, int, bool, float, GameConfig) builtLook;

    /// <summary>Shows a new look as soon as the slider that sets it is let go: a new page would take it from the mouse.</summary>
    void FollowLook()
    {
        if (IsOpen && builtLook != LookNow && Mouse.Current is not { Left.Held: true }) Rebuild();
    }

    public void Rebuild()
    {
        builtLook = LookNow;
        // A number that is being typed into an old row or knob must reach its value before the new one shows that.
        if (UiEvents.Typing && !searchBox.Focused) UiEvents.Selected = null;
        // What is open beside a row would go on changing the old row.
        CloseOptionList();
        CloseFavMenu();
        rowApply.Clear();
        rowOf.Clear();
        gates.Clear();
        unlisted = null;
        tabBar.Active = false;
        Hint(""); // the one beside the pointer
        FillList();
        ShowDesigners();
        if (Searching)
        {
            ShowSearch();
            return;
        }
        if (OnSounds) ShowSoundsPage();
        else if (OnForge) ShowDesignerPage(title: "", hint: ""); // the designer's own panel covers them
        else if (OnEffects) ShowDesignerPage("Конструктор эффектов", EFFECTS_HINT);
        else ShowSectionPage(sections[sectionIndex].Field, sections[sectionIndex].Mark);
    }

    /// <summary>Shows the designer whose page is open, and hides the others. A search hides them all.</summary>
    void ShowDesigners()
    {
        bool units = OnForge && !Searching, tuning = OnEffects && !Searching, hearing = OnSounds && !Searching;
        forge.Show(units);
        effects.Show(tuning);
        fxResetButton.Active = tuning;
        SetListTop(LIST_TOP);
        bool list = !units && !tuning;
        scroll.Enabled = scroll.Viewport.Active = list;
        if (scroll.Bar.Lives()) scroll.Bar.Object.Active = list;
        Soundtrack.Duck = hearing;
        if (!hearing) sounds.Silence();
        soundsBar.Active = hearing;
    }

    void ShowSoundsPage()
    {
        DesignerTitles("Конструктор звуков", sounds.Summary(), right: true);
        Clear(soundsBar);
        soundsBar.Size = new(sounds.BuildBar(soundsBar), HEAD_BTN);
        soundsBar.Index = int.MaxValue; // in front of all else on the page
        KeepScroll();
        Clear(scrollContent);
        SetContentHeight(sounds.Build(scrollContent));
        RestoreScroll();
        RevealKnobs();
        LandJump();
    }

    /// <summary>Shows the page of a designer that has a panel of its own, so the list of rows stays empty.</summary>
    void ShowDesignerPage(string title, string hint)
    {
        DesignerTitles(title, hint);
        KeepScroll();
        builtSection = -1;
        Clear(scrollContent);
        SetContentHeight(0);
    }

    void SetContentHeight(float height) => scrollContent.Size = scrollContent.Size with { Y = height };

    void ShowSectionPage(FieldInfo section, SectionAttribute mark)
    {
        Titles(mark.Title, mark.Hint);
        float hintExtra = FitHint();
        SetListTop(LIST_TOP + hintExtra + TabBar(section, hintExtra));
        bool entering = reopened || builtSection != sectionIndex;
        reopened = false;
        KeepScroll();
        Clear(scrollContent);
        geo = WideRow.Within(scrollContent.Rect.W);

        var rows = BiomeSectionAttribute.Numbers(section);
        string biome = BiomeTab(rows);
        // Upper edge of the next row. It falls below 0, as heights are counted upwards from the top of the page.
        float y = 0;
        bool replaced = biome == null && AddBoard(section, rows, ref y);
        FoldBegin(section);
        y = AboutBoard(scrollContent, section, y);
        bool music = rows == typeof(GameConfig.SfxCfg) && MusicGroup(entering, ref y);
        if (!replaced) y = new SectionRows(this, section, biome).Lay(y);
        if (rows == typeof(GameConfig.InputCfg)) y = CommandBoard(scrollContent, y);
        if (rows == typeof(GameConfig.AchievementCfg)) y = AchievementBoard(scrollContent, y);
        if (biome == null && !replaced) y = NestedRows(section, y);

        SetContentHeight(-y);
        FoldEnd();
        RefreshGate();
        RestoreScroll();
        if (music && MusicBoard.TakeJump(out float row)) ShowAt(row);
        LandJump();
    }

    /// <summary>Adds the board that some tabs have; returns true if it stands in place of the section's rows.</summary>
    bool AddBoard(FieldInfo section, Type rows, ref float y)
    {
        if (rows == typeof(GameConfig.LayoutCfg) && LayoutRulesShown)
        {
            y = LayoutRulesBoard(scrollContent, y);
            return true;
        }
        if (rows != typeof(GameConfig.EnemyCfg)) return false;
        if (!EnemiesUnitsShown)
        {
            y = ForecastBoard(scrollContent, y);
            return false;
        }

        y = UnitBoard(scrollContent, Shown(section, GameConfig.I), Shown(section, Defaults), Shown(section, Launched), y);
        return true;
    }

    /// <summary>Adds the music's heading, and its board unless that is folded away; returns whether the board is shown.</summary>
    bool MusicGroup(bool entering, ref float y)
    {
        const float ROOM_BELOW = 10;
        y = FoldRow(scrollContent, MUSIC, y, out bool shut);
        if (shut) return false;
        if (entering) MusicBoard.Entering();
        y = MusicBoard.Build(this, scrollContent, y) - ROOM_BELOW;
        return true;
    }

    /// <summary>Scrolls a row to a little above the middle.</summary>
    void ShowAt(float y)
    {
        scroll.Offset = Math.Clamp(-y - 0.4f * scroll.ViewHeight, 0, MostScroll);
        keptAt = restoreAt = restoreWant = scroll.Offset;
    }

    float NestedRows(FieldInfo host, float y)
    {
        foreach (var (section, mark) in NestedIn(host))
        {
            y = FoldRow(scrollContent, mark.Title, y, out bool shut);
            var head = foldLast;
            if (!shut)
            {
                if (BiomeSectionAttribute.Has(section)) y = NestedTabs(section, y);
                y = AboutBoard(scrollContent, section, y, mark.Title);
            }
            y = new SectionRows(this, section, biome: null, mark.Title, head, shut).Lay(y);
        }
        return y;
    }
}
