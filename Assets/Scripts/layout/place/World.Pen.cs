namespace Tarnwel;

// A new player's base is a pen: a wall on either side, and a mound of rubble before it.
public sealed partial class World
{
    const float PLAIN_PILE = 132;

    /// <summary>The far ends of the blockades around the training pen, NaN without one.</summary>
    [Party] public static float PenLo = float.NaN, PenHi = float.NaN;

    /// <summary>The walls that open it, left and right.</summary>
    public readonly Wall[] PenWalls = new Wall[2];

    public void PlacePen()
    {
        PenLo = PenHi = float.NaN;
        Array.Clear(PenWalls);
        if (!Tutorial || !Factory.Lives() || !Factory.Belt.Lives() || !Station.Lives()) return;
        PenLo = ClosePen(-1, ConveyorLeft, out string left);
        PenHi = ClosePen(1, StationHi(), out string right);
        Keep((PenLo, PenHi), PenWalls[0]);
        PlaceCaveSigns();
        Log.Info("Разметчик: загон обучения —" + left + right);
    }

    /// <summary>Returns where the mound ends, also when its wall has already opened the way.</summary>
    float ClosePen(int side, float edge, out string note)
    {
        float pile = Tex.Raw(Blockade.SheetOf(side)) is { } sheet ? sheet.Width : PLAIN_PILE;
        if (WallAt(side, -1) is not { } wall)
        {
            wall = Under<Wall>(Stage);
            wall.Init(side, -1, PenWallSpot(side, edge, pile));
            Walls.Add(wall);
        }
        PenWalls[side < 0 ? 0 : 1] = wall;
        float mound = wall.X + PILE_AT * side, far = mound + pile * side;
        if (wall.Level == 0) Blockade.Create(Stage, side, mound);
        Keep(Joined(Around(wall.X, WALL_HALF), (Math.Min(far, wall.X), Math.Max(far, wall.X))), wall);
        note = $" {SideWord(side)} стена@{Whole(wall.X)} завал до {Whole(far)}";

        float[] slots = WallSlots(side);
        if (slots.Length > 0 && Math.Abs(far) + CLEARANCE > Math.Abs(WallSpot(slots[0] * side)) - WALL_HALF)
            Log.Error($"Разметчик: завал загона {SideWord(side)} налез на первую стену ({Whole(far)})");
        return far;
    }
}
