namespace Tarnwel;

public static partial class ForgeUi
{
    /// <summary>A row of a context menu, or the line between two groups of them.</summary>
    public readonly record struct Item
    {
        public string Icon { get; private init; }
        public string Text { get; private init; }

        /// <summary>Name of the shortcut, which the menu only shows.</summary>
        public string Key { get; private init; }

        /// <summary>True if the row destroys something: it is red.</summary>
        public bool Danger { get; private init; }
        /// <summary>True for the line between two groups of rows.</summary>
        public bool Line { get; private init; }

        /// <summary>True if the row can't be chosen now.</summary>
        public bool Disabled { get; private init; }
        public Action Act { get; private init; }

        public bool Ticked { get; private init; }

        public static Item Of(string icon, string text, Action act, string key = "", bool danger = false) =>
            new() { Icon = icon, Text = text, Act = act, Key = key, Danger = danger };

        public static Item Sep => new() { Line = true, Icon = "", Text = "", Key = "" };

        public Item Checked(bool on) => this with { Ticked = on };
        /// <summary>Returns the row, which can be chosen only if this is true. It is shown in any case.</summary>
        public Item When(bool when) => this with { Disabled = !when };
    }
}
