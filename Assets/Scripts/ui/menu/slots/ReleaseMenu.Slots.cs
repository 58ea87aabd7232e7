using System.Globalization;
using System.Text.RegularExpressions;

namespace Tarnwel;

// The save page: three slots, each with the party that it goes on with.
public sealed partial class ReleaseMenu
{
    /// <summary>Side of a card, the gap between two, and the size of the play button.</summary>
    const int CARD_W = 116, CARD_GAP = 14, BADGE_W = 26, BADGE_H = 28;
    const string SUN_GLYPH = "\uE178";

    readonly SlotCard[] cards = new SlotCard[SaveGame.SLOTS];
    Item slotBack;
    Sprite shotHole, shotFrame;

    /// <summary>Icons of the achievements: earned, and as an outline until then.</summary>
    Sprite[] achIcons, achOutlines;

    /// <summary>
    /// Numbers of cards, from 0. slotSel: where the choice rests. activeSel: what a first press has picked, for a second one to
    /// play. playSel: the slot whose party is in play now.
    /// </summary>
    int slotSel, activeSel, playSel;
    SlotFocus focus;

    [GeneratedRegex("\"day\"\\s*:\\s*([0-9]+)")]
    private static partial Regex DayOf();

    void BuildSlots()
    {
        (achIcons, achOutlines) = (Tex.Frames("stats_icons"), Tex.Frames("stats_icons_line"));
        (shotHole, shotFrame) = (HoleSprite(), FrameSprite());
        var shade = ShadePlateSprite(CARD_W, CARD_W);
        for (int i = 0; i < cards.Length; i++)
        {
            cards[i] = NewCard(shade);
            saves.Add(cards[i].Item);
        }
        slotBack = NewItem(savePage, Kind.Back, "ui_menu_back", BACK_W, ROW_H);
        saves.Add(slotBack);
    }

    SlotCard NewCard(Sprite shade)
    {
        var item = NewItem(savePage, Kind.Slot, "ui_menu_play", CARD_W, CARD_W);
        var rect = item.Rect;
        Image New(string name, Sprite sprite = null) => NewImage(rect, name, Color.White, sprite);
        var card = new SlotCard
        {
            Item = item,
            Shade = New("shade", shade),
            Grey = New("shot_grey"),
            Shot = New("shot"),
            Frame = New("shot_frame", shotFrame),
            Glow = New("shot_glow", shotHole),
            Live = New("shot_live", shotFrame),
            Sun = NewText(rect, "sun", Fonts.Icons, TextAlign.Center),
            Sol = NewText(rect, "sol", Fonts.Small, TextAlign.Left),
            Ach = [.. Enumerable.Range(0, ACH_N).Select(_ => New("ach"))],
            Body = New("trash", Tex.One("ui_menu_trash_body")),
            Lid = New("trash_lid", Tex.One("ui_menu_trash_lid")),
            Disk = New("disk", Tex.One("ui_menu_save")),
            Arrow = New("arrow", Tex.One("ui_menu_wipe_arrow")),
            Hold = NewRing(CARD_W, CARD_W),
        };
        // The card's parts are drawn in the order of Index: the shade behind the plate, and the icon in front of all.
        card.Shade.Box.Index = item.Plate.Box.Index;
        card.Sun.Text = SUN_GLYPH;
        (card.Disk.Kind, card.Disk.FillFrom) = (ImageKind.Filled, FillFrom.Top);
        card.Ring = New("ring", card.Hold.Sprite);
        card.Badge = New("badge");
        item.Icon.Box.Index = rect.Children.Count - 1;
        return card;
    }

    void SlotsEnter()
    {
        focus = SlotFocus.Card;
        slotSel = activeSel = playSel = SaveGame.Slot - 1;
        slotGo = slotErased = false;
        SlotsLoad();
        for (int i = 0; i < cards.Length; i++)
            (cards[i].Born, cards[i].Lit, cards[i].BadgeK) = (1, i == slotSel ? 1 : 0, i == activeSel ? 1 : 0);
    }

    void SlotsLoad()
    {
        for (int i = 0; i < cards.Length; i++) SlotLoad(cards[i], i + 1);
    }

    void SlotLoad(SlotCard card, int n)
    {
        DropShot(card);
        card.Party = SaveGame.SlotParty(n);
        card.Filled = card.Party != "";
        card.Sols = 0;
        Array.Clear(card.Got);
        if (!card.Filled) return;
        LoadShot(card);
        var record = GameStats.Sessions.FirstOrDefault(s => s.id == card.Party);
        if (record == null)
        {
            card.Sols = SolOfRecord(SaveGame.PartyPath(card.Party));
            return;
        }
        card.Sols = record.sol;
        for (int i = 0; i < ACH_N; i++)
            (card.Got[i], card.Icon[i]) = (StatsWindow.Got(record, StatsWindow.ACHIEVED[i]), StatsWindow.IconOf(record, i));
    }

    /// <summary>Reads a party's sol straight from its save, if the statistics have forgotten it; 0 if that fails.</summary>
    internal static int SolOfRecord(string path)
    {
        try
        {
            var day = File.Exists(path) ? DayOf().Match(File.ReadAllText(path)) : Match.Empty;
            return int.TryParse(day.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out int sol) ? sol : 0;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return 0;
        }
    }
}
