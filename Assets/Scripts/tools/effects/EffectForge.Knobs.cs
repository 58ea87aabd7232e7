using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The knobs of the chosen effect, under its name.
public sealed partial class EffectForge
{
    /// <summary>Height of a knob, the distance to the next, and the room above the first for the effect's name.</summary>
    const float KNOB_H = 44, KNOB_PITCH = 46, KNOBS_TOP = 56;

    Label nameLabel, whereLabel;
    SmoothScroll knobScroll;

    /// <summary>Whether the knobs were left out because two play over the network.</summary>
    bool locked;

    void BuildKnobs()
    {
        var column = Panel(host, "knobs", CLEAR);
        Fill(column, Vector2.Zero, new(0, 1), new(LIST_W + GAP, 0), new(LIST_W + GAP + KNOB_W, 0));
        nameLabel = Put(PlainText(column, "", 15, TEXT, TextAlign.TopLeft, bold: true), TOP_LEFT, 0, 0, KNOB_W, 20);
        whereLabel = Put(PlainText(column, "", 10, MUTED, TextAlign.TopLeft), TOP_LEFT, 0, -20, KNOB_W, 30);
        whereLabel.Wraps = true;
        var area = Panel(column, "area", CLEAR);
        Fill(area, Vector2.Zero, Vector2.One, Vector2.Zero, new(0, -KNOBS_TOP));
        knobScroll = MakeScroll(area);
    }

    void FillKnobs()
    {
        Clear(knobScroll.Content);
        knobScroll.Offset = 0;
        SetHeight(knobScroll, 0);
        (nameLabel.Text, whereLabel.Text) = ("", "");
        locked = Fx.SetAside;
        if (Cur is not { } item) return;
        (nameLabel.Text, whereLabel.Text) = (item.Title, item.Where + Shared(item));
        float titleH = Math.Max(KNOBS_TOP, MathF.Ceiling(whereLabel.PreferredHeight) + 24);
        ((UiObject)knobScroll.Object).OffsetMax = new(0, -titleH);

        if (locked)
        {
            SetHeight(knobScroll, AddNote("В игре вдвоём числа эффектов — как в коде, иначе миры разойдутся."));
            return;
        }
        float y = 0;
        foreach (string owner in item.Owners)
        {
            var knobs = Fx.Of(owner);
            if (knobs.Count == 0) continue;
            if (item.Owners.Length > 1)
            {
                AddHeading(knobScroll.Content, owner, y, inset: 4);
                y -= HEAD_H + 2;
            }
            foreach (var knob in knobs)
            {
                _ = new KnobRow(this, knob, y);
                y -= KNOB_PITCH;
            }
        }
        SetHeight(knobScroll, y < 0 ? 8 - y : AddNote("У этого эффекта ручек пока нет — скажи, и заведу."));
    }

    /// <summary>Tells why there are no knobs; returns the height of that note.</summary>
    float AddNote(string text)
    {
        const float HEIGHT = 40;
        var note = PlainText(knobScroll.Content, text, 12, MUTED, TextAlign.TopLeft);
        note.Wraps = true;
        Fill(note, TOP_LEFT, TOP_RIGHT, new(4, -HEIGHT), new(-4, 0));
        return HEIGHT;
    }

    /// <summary>Returns a line that names the other effects whose numbers are the same ones; "" if there are none.</summary>
    static string Shared(FxKit.Item item)
    {
        bool Shares(FxKit.Item other) => other != item && other.Owners.Intersect(item.Owners).Any();
        string[] others = [.. FxKit.Items.Where(Shares).Select(other => other.Title)];
        return others.Length == 0 ? "" : "\nобщие числа с: " + string.Join(", ", others);
    }

    /// <summary>Resets all numbers of the chosen effect to those of the code.</summary>
    void ResetPick()
    {
        if (Cur is not { } item) return;
        foreach (string owner in item.Owners) Fx.Reset(owner);
        dirty = true;
        Reload();
    }

    /// <summary>Notes that a knob was turned, and asks for the effect to play again.</summary>
    void Touch()
    {
        dirty = askPlay = true;
        Refresh();
    }
}
