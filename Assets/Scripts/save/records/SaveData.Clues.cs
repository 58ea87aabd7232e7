namespace Tarnwel;

public sealed partial class SaveData
{
    /// <summary>Puts back what a damaged file has lost if its other values still tell it. A sound file stays as it is.</summary>
    public void FillGaps()
    {
        FillTree();

        // A party that began with the tutorial has a wall on each side with such a slot. It opens the way there for good.
        var training = world.training;
        var pen = walls.FindAll(static wall => wall.slot < 0);
        if (walls.Count > 0) training.on = pen.Count > 0;
        training.penOpenLeft |= pen.Exists(static wall => wall.side < 0 && wall.level + wall.ruin > 0);
        training.penOpenRight |= pen.Exists(static wall => wall.side > 0 && wall.level + wall.ruin > 0);
        training.running |= training is { on: true, penOpenLeft: false, penOpenRight: false };

        var lords = world.warlords;
        if (!float.IsNaN(lords.xLeft)) lords.sides |= World.SideBit(side: -1);
        if (!float.IsNaN(lords.xRight)) lords.sides |= World.SideBit(side: 1);

        // Only an approved rocket leaves the biome where it was built.
        rocket.approved |= rocket.rocketAt != biome && Biomes.ByKey(rocket.rocketAt) != null;

        // The workshop names the backpack that follows the first player's.
        int next = Array.FindIndex(PackShape.Tests, shape => shape.Title == world.workshop.pack);
        if (next > 0 && hero.pack != Protagonist.OLD_HUMP && !Array.Exists(PackShape.Tests, shape => shape.Title == hero.pack))
            hero.pack = PackShape.Tests[next - 1].Title;
    }

    void FillTree()
    {
        // The tree's plinth is repaired before anything grows there.
        if (tree.at < (int)TreeCore.Stage.NeedDome && (tree.level > 0 || tree.oxyLet))
            tree.at = (int)(!tree.oxyLet ? TreeCore.Stage.NeedWater
                : tree.domeLevel > 0 ? TreeCore.Stage.Opening : TreeCore.Stage.Open);
        if (tree.at == (int)TreeCore.Stage.Open) tree.oxyLet = true;
        if (!tree.oxyLet) return;
        tree.level = TreeCore.TOP_LEVEL;
        world.air.freed = true;
    }
}
