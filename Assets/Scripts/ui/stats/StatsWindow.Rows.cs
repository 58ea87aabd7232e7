using static Tarnwel.SettingsMenu;
using Session = Tarnwel.GameStats.Session;

namespace Tarnwel;

// A party's row: its slot, when and how long it was played, what it reached, its lives, and its buttons.
public sealed partial class StatsWindow
{
    const int LIVES = Respawn.BODIES;

    /// <summary>Frame of the life's icon in "stats_icons".</summary>
    const int LIFE_ICON = 7;

    /// <summary>Heights of a row, of what is drawn in it, and of its buttons.</summary>
    const float ROW_H = 20, ROW_INK = 18, ROW_BUTTON = 16;

    /// <summary>
    /// Size of an icon, which is that of its picture, and the distances from achievement to achievement and from life to life.
    /// </summary>
    const float ICON = 14, ICON_STEP = 16, LIFE_STEP = 7;

    /// <summary>Left edges of the columns, of the achievements and of the lives within them.</summary>
    const float COLUMNS_X = 22, ACH_X = 272, LIVES_X = 404;

    /// <summary>Room for the check box, by which the columns move aside while parties are being chosen.</summary>
    const float CHECK_W = 20;

    /// <summary>Units by which an outline is larger than its icon on each side: its picture has one pixel more there.</summary>
    const float LINE_AROUND = 1;

    /// <summary>What a row shows for the number of a party's slot; nothing for 0, a party without one.</summary>
    static readonly string[] ROMAN = ["", "I", "II", "III"];

    /// <summary>SHADE: what wasn't achieved. LOST: a life that is spent. DONE: the slots' numbers and the bot's sign.</summary>
    static readonly Color SHADE = new(1, 1, 1, 0.025f), LOST = new(0.03f, 0.03f, 0.04f), SUN = new(1, 0.84f, 0.4f),
        SKULL = new(0.86f, 0.28f, 0.28f), DONE = new(0.55f, 0.6f, 0.7f);

    sealed class Row
    {
        public UiObject Box, Columns;
        public Label SlotNo, Date, Time, Sol, Bot, Skull, Check, Copy, Del, Load;
        public Image Heart;
        public Image[] Ach, Life;

        /// <summary>Real time at which the row's copy button was last clicked; null if it wasn't.</summary>
        public double? CopiedAt;
    }

    Row MakeRow(int k)
    {
        var row = new Row { Box = Panel(listContent, "row", Color.White.WithAlpha(k % 2 == 0 ? 0.03f : 0)) };
        Pin(row.Box, new(0, ROW_H * k, LIST_W, ROW_INK)).Get<Image>().CatchesPointer = false;
        Label Button(string name, string glyph, float x, float width, Action<Session> act) =>
            IconButton(row.Box, name, glyph, new(x, 1, width, ROW_BUTTON), OnRow(k, act));

        row.Heart = FavHeart.Make(ButtonOf(Button("fav", "", 2, 18, Fav)), on: false);
        row.Check = Button("check",  I_BOX,   22,  18,       Check);
        row.Load  = Button("load",   I_LOAD,  480, BUTTON_W, Load);
        _         = Button("view",   I_VIEW,  508, BUTTON_W, View);
        row.Copy  = Button("copy",   I_COPY,  536, BUTTON_W, record => row.CopiedAt = Copy(record));
        row.Del   = Button("delete", I_TRASH, 564, BUTTON_W, Delete);
        MakeColumns(row);
        return row;
    }

    static void MakeColumns(Row row)
    {
        var columns = row.Columns = Pin(new("columns", row.Box), default);
        Label Text(TextAlign align) => Pixel(columns, "", FONT, Color.White, align);
        Label Cell(Label text, float x, float width) => Pin(text.Box, new(x, 0, width, ROW_INK)).Get<Label>();
        Image Mark(int frame) => Icon(columns, Tex.Frames("stats_icons")[frame], Color.White, default, default).Get<Image>();

        row.SlotNo = Cell(Text(TextAlign.Center),         0,       24);
        row.Date   = Cell(Text(TextAlign.Left),              27,      130);
        row.Time   = Cell(Text(TextAlign.Right),             151,     66);
        _          = Cell(Sign(columns, I_SUN, SUN),         221,     12);
        row.Sol    = Cell(Text(TextAlign.Left),              236,     32);
        row.Bot    = Cell(Sign(columns, I_BOT, DONE),        ACH_X,   ICON);
        row.Skull  = Cell(Sign(columns, I_SKULL, SKULL),     LIVES_X, ICON);
        row.Ach = [.. Enumerable.Range(0, ACHIEVED.Length).Select(Mark)];
        row.Life = [.. Enumerable.Repeat(LIFE_ICON, LIVES).Select(Mark)];
        for (int i = 0; i < LIVES; i++) Pin(row.Life[i].Box, new(LIVES_X - 3 + LIFE_STEP * i, 2, ICON, ICON));
    }

    void Paint(Row row, Session record)
    {
        bool current = record == GameStats.Current;
        int slot = SaveGame.SlotFound(record.id);
        row.Columns.Place = new(selecting ? COLUMNS_X + CHECK_W : COLUMNS_X, 0);
        (row.SlotNo.Text, row.SlotNo.Color) = (slot < ROMAN.Length ? ROMAN[slot] : $"{slot}", current ? ACCENT : DONE);
        (row.Date.Text, row.Time.Text, row.Sol.Text) = (record.started, GameStats.Hms(record.time), $"{record.sol}");
        row.Date.Color = row.Time.Color = row.Sol.Color = current ? ACCENT : Color.White;
        PaintMarks(row, record);

        FavHeart.Set(row.Heart, record.fav);
        (ButtonOf(row.Check).Active, row.Check.Text) =
            (selecting && Deletable(record), chosen.Contains(record) ? I_BOXED : I_BOX);
        (ButtonOf(row.Del).Active, row.Del.Color) = (Deletable(record), armedDelete.What == record ? ARMED : Color.White);
        (ButtonOf(row.Load).Active, row.Load.Color) =
            (SaveGame.HasParty(record.id), armedLoad.What == record ? ACCENT : Color.White);
        row.Copy.Text = CopyGlyph(row.CopiedAt);
    }

    static void PaintMarks(Row row, Session record)
    {
        row.Bot.Enabled = record.bot;
        for (int i = 0; i < ACHIEVED.Length; i++)
        {
            bool got = Got(record, ACHIEVED[i]);
            var area = new Rect(ACH_X + ICON_STEP * (record.bot ? i + 1 : i), 2, ICON, ICON);
            row.Ach[i].Sprite = got ? Tex.Frames("stats_icons")[IconOf(record, i)] : Tex.Frames("stats_icons_line")[i];
            row.Ach[i].Color = got ? Color.White : SHADE;
            Pin(row.Ach[i].Box, got ? area : area.Grown(LINE_AROUND));
        }
        bool ended = row.Skull.Enabled = GameStats.Ended(record);
        // A record's deaths won't do: a load has undone some, and a guest's record lacks those before he came.
        int spent = record == GameStats.Current ? World.I.UsedBodies : GameStats.SpentWhenLoaded(record);
        for (int i = 0; i < LIVES; i++) (row.Life[i].Enabled, row.Life[i].Color) = (!ended, i < spent ? LOST : Color.White);
    }
}
