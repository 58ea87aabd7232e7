namespace Tarnwel;

/// <summary>The planks in the lab's jar: they fall, slide and come to rest on each other.</summary>
public sealed partial class BankPile
{
    /// <summary>The first column of the jar, how many there are, and the middle one for a plank.</summary>
    public const int Col0 = -26, Cols = 52, Mid = -4;

    /// <summary>No column has room.</summary>
    public const int NONE = int.MinValue;

    public readonly List<Bar> Bars = [];

    public enum Move { Rest, Fall, Slide }

    public sealed partial class Bar
    {
        /// <summary>Its left column, and the height of its foot.</summary>
        public int X0, H;

        /// <summary>Where it is drawn on the way there, from where, and for how long already.</summary>
        public float Vx, Vh, FromX, FromH, T;
        public Move M;

        /// <summary>The jar shakes when it lands.</summary>
        public bool Lands;

        /// <summary>Its picture, −1 for none yet.</summary>
        public int Sprite = -1;
    }

    /// <summary>The height from which a plank falls into this column.</summary>
    [Unbuilt] public static int DropFrom(int x0) => 0;

    /// <summary>Lays a plank into this column.</summary>
    [Unbuilt] public Bar Add(int x0) => null;

    /// <summary>Lets planks slide until all rest; lists those that moved.</summary>
    [Unbuilt] public void Settle(List<Bar> moved) { }
    [Unbuilt] public void Rebuild(int n) { }

    /// <summary>The plank that can be taken out.</summary>
    [Unbuilt] public Bar TopFree() => null;

    /// <summary>Where the next plank belongs once those of the pending columns have landed; NONE when it is full.</summary>
    [Unbuilt] public int NextColumn(List<int> pending, BankPile scratch) => NONE;
}
