using System.Reflection;

namespace Tarnwel;

// The head of a creature's card: picture, share in raids, where it lives, and a button that brings it into the world.
public sealed partial class SettingsMenu
{
    /// <summary>Size of the creature's picture, and the place of its name.</summary>
    const float UNIT_PIC = 32, UNIT_NAME_X = 82, UNIT_NAME_Y = 6;

    const int UNIT_CHEVRON = 16, UNIT_NAME_FONT = 18;
    const string ICON_CHEVRON = "\uE06F";

    /// <summary>Adds a card's head; returns the y below it. toggle: opens or shuts this card. all: opens or shuts all cards.</summary>
    float UnitHead(UiObject block, UnitFit.Kit kit, object values, FieldInfo[] fields, Action toggle, Action all,
        out Label chevron)
    {
        var head = PointerArea(block, "head");
        Fill(head, TOP_LEFT, TOP_RIGHT, new(0, -UNIT_HEAD_H), Vector2.Zero);
        Clickable(head, toggle);
        head.Add<ContextClick>().act = _ => all();

        chevron = Glyph(head, ICON_CHEVRON, UNIT_CHEVRON, MUTED);
        At(chevron, LEFT, MIDDLE, new(21, 0), new(18));
        if (Bestiary.All.LastOrDefault(card => card.Title == kit.Title) is { } creature)
            CreaturePicker.FitPicture(CreaturePicker.Picture(head, "pic"), creature, UNIT_PIC, LEFT, new(52, 0));
        var name = Label(head, kit.Title, UNIT_NAME_FONT, TEXT, TextAlign.Left, bold: true);
        At(name, LEFT, LEFT, new(UNIT_NAME_X, UNIT_NAME_Y), new(260, 26));
        UnitShare(head, kit.Title, UNIT_NAME_X);

        FieldInfo[] homes = [.. fields.Where(f => OnCard(f, kit.Title) && f.Has<HomesAttribute>())];
        float room = head.Rect.W - UNIT_NAME_X - name.PreferredWidth;
        foreach (var field in homes)
        {
            HomesButton(head, field, values, room);
            // A search for this field lands on the heading, since the field has no row of its own.
            rowOf.TryAdd(field, head);
        }
        // A dot stands for all that is new on the card. Where the creature lives counts as seen once the pointer reaches the dot.
        FreshMark(head, new(6.5f, -6.5f), () => NewOf(fields, f => OnCard(f, kit.Title)));
        if (homes.Length > 0) NewSpot(head, pos: null, homes);

        if (kit.Spawn != null)
        {
            var spawn = UnitForge.MiniSpawn(head, count => UnitForge.SpawnKit(this, kit, count));
            At(spawn, RIGHT, RIGHT, new(-12, 0), new(26, 18));
        }
        Fill(Panel(head, "line", ACCENT_LINE), Vector2.Zero, BOTTOM_RIGHT, new(12, 0), new(-12, 1));
        return -UNIT_SHUT_H;
    }

    static void UnitShare(UiObject head, string creature, float x)
    {
        const float SHARE_W = 150, SHARE_H = 6, SHARE_Y = -12, SHARE_GAP = 8, SHARE_NUM_W = 48;
        const int SHARE_FONT = 12;
        var track = Panel(head, "share", PANEL2);
        At(track, LEFT, LEFT, new(x, SHARE_Y), new(SHARE_W, SHARE_H));
        var fill = Panel(track, "fill", ACCENT);
        track.Get<Image>().CatchesPointer = fill.Get<Image>().CatchesPointer = false;
        var number = Label(head, "", SHARE_FONT, MUTED, TextAlign.Left);
        At(number, LEFT, LEFT, new(x + SHARE_W + SHARE_GAP, SHARE_Y), new(SHARE_NUM_W, 18));
        track.Add<UnitShareBar>().Init(creature, fill, number);
    }
}
