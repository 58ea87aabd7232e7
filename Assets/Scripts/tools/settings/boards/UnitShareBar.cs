using System.Globalization;

namespace Tarnwel;

/// <summary>Shows a creature's share of the raids, and follows every edit of their weights.</summary>
public sealed class UnitShareBar : Component
{
    string creature;
    UiObject fill;
    Label num;
    float shown = -1;

    public void Init(string title, UiObject bar, Label number)
    {
        (creature, fill, num) = (title, bar, number);
        Show();
    }

    protected override void OnFrame() => Show();

    public void Show()
    {
        float share = RaidPlan.ShareOf(creature);
        if (Maths.Near(share, shown)) return;
        shown = share;
        SettingsMenu.Fill(fill, Vector2.Zero, new(share, 1), Vector2.Zero, Vector2.Zero);
        // A creature that may come never reads as one that doesn't.
        int percent = Math.Max(Maths.RoundInt(100 * share), share > 0 ? 1 : 0);
        num.Text = percent.ToString(CultureInfo.InvariantCulture) + "%";
        num.Color = share > 0 ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
    }
}
