namespace Tarnwel;

/// <summary>How the grains in a backpack fall and settle.</summary>
public sealed partial class PackSim
{
    /// <summary>Energy and parts don't touch each other.</summary>
    [Lasting("отладочный ключ или переключатель: живёт всю сессию")]
    public static bool Separate = true;

    /// <summary>The cavity's size.</summary>
    public float W, H;

    public readonly List<Grain> Parts = [];

    [Unbuilt] public void Wake() { }

    public sealed partial class Grain
    {
        /// <summary>The kind of part, −1 for a gram of energy.</summary>
        public int Part = -1;

        /// <summary>How much of it is there yet, from 0 to 1.</summary>
        public float Reveal = 1;
    }
}
