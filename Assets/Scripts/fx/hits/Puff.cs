namespace Tarnwel;

/// <summary>Small bursts, smoke balls, dust clouds and sparks.</summary>
public sealed partial class Puff : Component
{
    public static readonly Color STONE = new(0.41f, 0.38f, 0.36f, 1), DUST = new(0.59f, 0.56f, 0.54f, 1);
}
