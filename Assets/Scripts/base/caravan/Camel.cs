namespace Tarnwel;

/// <summary>A camel. It takes energy into its hump and turns it into gold on the way.</summary>
[NotSaved("часть каравана: пишется и поднимается вместе с ним (Caravan.Capture)")]
public sealed partial class Camel : Entity
{
    /// <summary>Grams given to it.</summary>
    public float Deposit;

    /// <summary>Grams that it brings back.</summary>
    public float Gold;
}
