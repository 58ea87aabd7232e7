using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The factory's call for iron: a board with a piece of ore, on the wall over the belt, and an arrow of the row of lights below it,
/// which runs to the side from which iron should come. The game shows both while iron is missing (Factory.Signs).
/// </summary>
static class IronCall
{
    /// <summary>The board between two flashes, and in one.</summary>
    public static readonly Sheet Board = new("iron_call", 46, 36, frames: 2, foot: (23, 0), (c, frame) =>
    {
        bool lit = frame == 1;
        foreach (int y in (int[])[8, 24]) c.Paint(Box(12, y, 11, 3), Ramp.Steel.Brighter(1), Relief.Strong);
        c.Paint(Chamfer(-17, 1, 33, 33, cut: 4, cutBelow: 4), Ramp.Red.Brighter(lit ? 1 : 0), Relief.Strong);
        c.Paint(Chamfer(-15, 3, 29, 29, cut: 3, cutBelow: 3), lit ? Ramp.Alarm : Ramp.Rubber, Relief.None);
        OreDeposit.Lump(c, V(-1, 7));
    });

    /// <summary>White, as the game colours it.</summary>
    public static readonly Sheet Arrow = new("iron_call_arrow", 8, 10, frames: 1, foot: (4, 0), (c, _) =>
        c.ToneRows(V(-3, 1), Ramp.Enamel, "...444", "..444.", ".444..", "444...", "444...", ".444..", "..444.", "...444"));
}
