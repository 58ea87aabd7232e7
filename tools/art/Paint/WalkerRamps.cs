namespace Tarnwel.Art;

partial class Ramp
{
    /// <summary>
    /// The hero's walkers. The game finds their glass by its colour, a blue with a touch of green, and paints it anew for the
    /// second player; so nothing else on them may come near it.
    /// </summary>
    public static class Walker
    {
        public static readonly Ramp
            Hull = new(0x1C4240, 0x2B6C69, 0x529A88, 0xA0D4B2),
            Pane = new(0x1C5674, 0x2C8AB2, 0x62BADA, 0xD2F6FE);
    }
}
