/*
 * Replaces the wall slots on the side of the boss's den mouth with those not near the den; without
 * a den, nothing changes.
 */
namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Removes planned walls that are too near to the boss's den.</summary>
    public void DropWallsNearBossDen()
    {
        if (BossDen is not { } den) return;
        int side = SideOf(den.MouthX);
        // Slots are distances from the map's middle, so on side −1 a slot of 900 goes to WallSpot
        // as −900.
        float[] walls = WallSlots(side), near = Array.FindAll(walls, distance => NearBossDen(WallSpot(distance * side), den));
        if (near.Length == 0) return;
        float[] kept = [.. walls.Except(near)];
        if (side < 0) slotsLeft = kept;
        else slotsRight = kept;
        Log.Info($"Разметчик: стены у пещерки босса сняты (ближе {Whole(BossWallGap)}): {string.Join(' ', near.Select(Whole))}");
    }
}
