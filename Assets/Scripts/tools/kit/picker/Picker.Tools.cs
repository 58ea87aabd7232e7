namespace Tarnwel;

public static partial class Picker
{
    sealed partial class Palette
    {
        /// <summary>Side of a button in the palette's head, and the distance to the next.</summary>
        const float TOOL = 17, TOOL_STEP = 20;

        /// <summary>Letters of the icon font. ICON_BY_DATE: creatures stand by their number in the bestiary.</summary>
        const string ICON_CLOSE = "\uE1B2", ICON_PIN = "\uE259", ICON_BY_NAME = "\uE415", ICON_BY_DATE = "\uE5FE",
            ICON_COLS = "\uE099", ICON_SEARCH = "\uE151";

        int toolCount;
        List<(UiObject Chip, int Biome)> chips;
        TextField search;

        /// <summary>Adds the buttons of the palette's head, from right to left.</summary>
        void AddTools()
        {
            toolCount = 0;
            AddTool(ICON_CLOSE, Close);
            UiObject pin = null;
            pin = AddTool(ICON_PIN, () =>
            {
                TogglePin(key);
                PaintPin(pin);
            });
            PaintPin(pin);
            if (look.Reap != null) AddSkull(AddTool("", look.Reap));
            if (!look.Tools) return;
            bool byName = ByName;
            AddTool(byName ? ICON_BY_NAME : ICON_BY_DATE, () => Rebuild(game => game.pickerByName = byName ? 0 : 1));
            var cols = AddTool(ICON_COLS, () => Rebuild(game => game.pickerCols = columns < COLS_MAX ? columns + 1 : COLS_MIN));
            string number = columns.ToString();
            var count = SettingsMenu.PlainText(cols, number, 7, SettingsMenu.ACCENT, TextAlign.BottomRight, bold: true);
            SettingsMenu.Fill(count, Vector2.Zero, Vector2.One, Vector2.Zero, new(-2, 0));
        }

        UiObject AddTool(string glyph, Action act)
        {
            var tool = SettingsMenu.PlainButton(panel, glyph, act);
            SettingsMenu.IconFace(tool);
            SettingsMenu.Caption(tool).FontSize = 10;
            SettingsMenu.At(tool, TOP_RIGHT, TOP_RIGHT, new(-toolCount++ * TOOL_STEP - right, -12.5f), new(TOOL));
            return tool;
        }

        /// <summary>Puts a skull on the button that clears the world of all these things.</summary>
        void AddSkull(UiObject tool)
        {
            var skull = new UiObject("reap", tool);
            skull.Stretch(2);
            var image = skull.Add<Image>();
            (image.Sprite, image.Color) = (SettingsMenu.SkullSprite, look.ReapTint);
            (image.KeepAspect, image.CatchesPointer) = (true, false);
            image.Enabled = image.Sprite.Lives();
        }

        /// <summary>Lights the pin of a palette that stays open after a choice.</summary>
        void PaintPin(UiObject pin)
        {
            bool on = Pinned(key);
            SettingsMenu.Caption(pin).Color = on ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
            pin.Get<Outline>().Color = on ? SettingsMenu.ACCENT : SettingsMenu.LINE;
        }

        void Rebuild(Action<GameConfig.GameCfg> change)
        {
            GameConfig.ChangeFields(config => change(config.game));
            Build();
        }

        void AddFilters()
        {
            const float CHIPS_X = 8, GLYPH_W = 20, GAP = 4;
            // Room in the head of the narrowest palette, of three columns. The search field gets no longer in a wider one.
            const float ROOM = 454;
            float chipsEnd = 0;
            if (look.Biomes)
            {
                chips = CreaturePicker.BiomeChips(panel, biomes, TOP_LEFT, CHIPS_X, -21, Refresh);
                chipsEnd = chips[^1].Chip.Place.X + chips[^1].Chip.Size.X;
            }
            if (!look.Search) return;
            search = SettingsMenu.TextInput(panel, search?.Text ?? "", 13);
            float taken = toolCount * TOOL_STEP, x = -right - taken - 2;
            float width = Math.Max(40, ROOM - taken - chipsEnd - 6 - GLYPH_W - GAP);
            SettingsMenu.At(search, TOP_RIGHT, TOP_RIGHT, new(x, -8), new(width, 26));
            var glyph = CreaturePicker.Glyph(panel, ICON_SEARCH, 14);
            SettingsMenu.At(glyph, TOP_RIGHT, TOP_RIGHT, new(x - width - GAP, -8), new(GLYPH_W, 26));
            search.Changed += _ => Refresh();
        }
    }
}
