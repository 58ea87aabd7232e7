namespace Tarnwel;

/// <summary>A button that spawns: right clicks choose how many units the next left click brings.</summary>
public sealed class CountedSpawn : Component, IClick
{
    public int Count = 1;

    /// <summary>The button's label. It shows the icon, or the number once that is above 1.</summary>
    public Label Mark;
    public string Icon;

    /// <summary>Font sizes of the icon and of the number.</summary>
    public int IconSize, NumSize;

    /// <summary>Brings this number of units.</summary>
    public Action<int> Fire;

    public void OnClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Right) Show(Count + 1);
        if (e.Button != PointerButton.Left) return;
        int count = Count;
        Show(1);
        Fire?.Invoke(count);
    }

    void Show(int count)
    {
        Count = count;
        if (!Mark.Lives()) return;
        bool single = count < 2;
        Mark.Text = single ? Icon : $"{count}";
        (Mark.Font, Mark.FontSize) = single ? (Fonts.Icons, IconSize) : (Fonts.Ui, NumSize);
    }
}
