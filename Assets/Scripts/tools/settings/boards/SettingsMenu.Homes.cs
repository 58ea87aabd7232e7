using System.Reflection;

namespace Tarnwel;

// Where a creature lives: a small button that tells the biomes, and a list in which they are ticked.
public sealed partial class SettingsMenu
{
    const int HOMES_FONT = 7;
    const float HOMES_H = 14;
    const string EVERYWHERE = "Везде", NOWHERE = "Нигде";

    /// <summary>Adds the button. room: the width that the card's head leaves free beside the creature's name.</summary>
    void HomesButton(UiObject head, FieldInfo f, object values, float room)
    {
        UiObject button = null;
        button = SmallButton(head, "", () => HomesList(button, f, values, room));
        button.Name = "homes";
        HomesShow(button, (float)f.GetValue(values), room);
    }

    /// <param name="mask">A bit for each biome; below 0 for all of them.</param>
    static void HomesShow(UiObject button, float mask, float room)
    {
        // SPAWN_ROOM: what the button that spawns the creature takes of the head's right end.
        const float MARGIN = 12, MOST = 220, SPAWN_ROOM = 44, NAME_GAP = 10;
        string[] titles = [.. Biomes.All.Where(biome => HomesAttribute.Has(mask, biome)).Select(static biome => biome.Title)];
        var caption = Caption(button);
        (caption.FontSize, caption.Color) = (HOMES_FONT, titles.Length > 0 ? ACCENT : AMBER);

        float most = Math.Min(MOST, room - SPAWN_ROOM - NAME_GAP);
        string text = Everywhere(mask) ? EVERYWHERE : titles.Length == 0 ? NOWHERE : string.Join(" · ", titles);
        for (int shown = titles.Length - 1; shown > 0 && caption.WidthOf(text) + MARGIN > most; shown--)
            text = string.Join(" · ", titles.Take(shown)) + " …";
        caption.Text = text;

        At(button, RIGHT, RIGHT, new(-SPAWN_ROOM, 0), new(MathF.Ceiling(caption.PreferredWidth) + MARGIN, HOMES_H));
        Fill(caption, Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        CenterCaps(caption);
    }

    static bool Everywhere(float mask) => Maths.RoundInt(mask) < 0;

    void HomesList(UiObject under, FieldInfo f, object values, float room)
    {
        const float WIDTH = 200, GAP = 2;
        CloseOptionList();
        optShade = PopupShade("optShade", CloseOptionList);
        Vector2 corner = root.ToLocal(under.ToWorld(new(under.Rect.Right, under.Rect.Y)));
        float height = MENU_ROW * (Biomes.All.Length + 1) + 2 * MENU_PADY;
        var list = PopupPlate(optShade, "list", corner - new Vector2(WIDTH, GAP), new(WIDTH, height));

        float mask = (float)f.GetValue(values);
        // A click on "everywhere" while it is ticked ticks each biome by itself instead; biomes added later then stay out.
        Line(0, EVERYWHERE, Everywhere(mask), () => Everywhere(mask) ? HomesAttribute.With(mask, Biomes.All[0], on: true) : -1);
        for (int i = 0; i < Biomes.All.Length; i++)
        {
            var biome = Biomes.All[i];
            bool here = HomesAttribute.Has(mask, biome);
            Line(i + 1, biome.Title, here, () => HomesAttribute.With(mask, biome, !here));
        }
        At(Panel(list, "sep", LINE), TOP_LEFT, TOP_LEFT, new(8, 0.5f - MENU_PADY - MENU_ROW), new(WIDTH - 16, 1));

        void Line(int at, string title, bool on, Func<float> next)
        {
            var line = SmallButton(list, title, () =>
            {
                float chosen = next();
                Write(f, values, chosen);
                HomesShow(under, chosen, room);
                Edited();
                HomesList(under, f, values, room);
            });
            PutMenuLine(line, at, WIDTH, textLeft: 10, on);
            if (on) Tick(line);
        }
    }
}
