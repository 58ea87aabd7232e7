using System.Globalization;

namespace Tarnwel;

/// <summary>
/// Shows which share of the raiding creatures is of one kind, whatever biome they live in. Follows changes of their weights, by
/// which the raids choose them.
/// </summary>
public sealed class UnitShareBar : Component
{
    /// <summary>Title of the kind.</summary>
    string creature;
    UiObject fill;
    Label num;

    /// <summary>Share that is shown, 0 to 1; −1 before the first.</summary>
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
        // A kind that may come shows at least 1%, since 0% means that it never comes.
        int percent = Math.Max(Maths.RoundInt(100 * share), share > 0 ? 1 : 0);
        num.Text = percent.ToString(CultureInfo.InvariantCulture) + "%";
        num.Color = share > 0 ? SettingsMenu.ACCENT : SettingsMenu.MUTED;
    }
}
