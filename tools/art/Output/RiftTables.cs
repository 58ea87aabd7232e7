using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>What the game must know of the rift boss's pictures: how its maw is sealed, and where the maw is open.</summary>
static class RiftTables
{
    public static void Write()
    {
        var rocks = RiftRockfall.Rocks;
        new TableText("RiftSealData")
            .Row("int", "Img", "Index of each rock's picture.", rocks.Select(r => (float)r.Kind))
            .Row("int", "W", "Width of each rock in pixels.", rocks.Select(r => (float)RiftRockfall.Width(r.Kind)))
            .Row("int", "Sx", "Column of each rock's middle when it starts.", rocks.Select(r => RiftLair.Origin + r.From.X))
            .Row("int", "X", "Column of each rock's middle when it has come to rest.", rocks.Select(r => RiftLair.Origin + r.To.X))
            .Row("float", "Y0", "Row, counted from the top, from which each rock's foot starts.",
                rocks.Select(r => RiftLair.High - r.From.Y))
            .Row("int", "Rest", "Row on which each rock's foot comes to rest.", rocks.Select(r => RiftLair.High - r.To.Y))
            .Row("float", "T0", "Seconds from the first rumble until each rock starts.", rocks.Select(r => r.StartsAt))
            .Row("float", "Land", "Seconds from the first rumble until each rock lands.", rocks.Select(r => r.LandsAt))
            .Row("int", "Crack", "Pixels of the cracks: column, row, and percentage of Anticipation after which it shows.",
                RiftRockfall.Cracks()
                    .SelectMany(p => new float[] { RiftLair.Origin + p.X, RiftLair.High - 1 - p.Y, p.Percent }), group: 3)
            .Save("creatures/bosses/rift/seal/RiftSealData.Table.cs");
    }

    /// <summary>
    /// Writes a bit for each pixel of the boss's sheets, set where the maw is open, without a tooth or stone. The boss comes at
    /// either end of the map, and the game has a file for each. Both files hold the same: on the left the game
    /// mirrors the columns.
    /// </summary>
    public static void WriteMasks()
    {
        string folder = Path.Combine(Project.Made, "Sprites");
        string[] files = [Path.Combine(folder, "rift_boss_hole.bytes"), Path.Combine(folder, "rift_boss_hole_l.bytes")];
        var painted = File.GetLastWriteTimeUtc(Path.Combine(folder, "rift_boss_front.png"));
        if (files.All(file => File.GetLastWriteTimeUtc(file) >= painted)) return;
        var mask = new byte[RiftLair.Wide * RiftLair.High / 8];
        for (int i = 0; i < mask.Length * 8; i++)
        {
            var p = new Vector2(i % RiftLair.Wide - RiftLair.Origin + .5f, RiftLair.High - i / RiftLair.Wide - .5f);
            if (RiftLair.Whole.Value[p.X, p.Y].Stuff == null && RiftLair.Opening.NormalAt(p) != null)
                mask[i / 8] |= (byte)(0x80 >> i % 8);
        }
        foreach (string file in files) File.WriteAllBytes(file, mask);
    }
}
