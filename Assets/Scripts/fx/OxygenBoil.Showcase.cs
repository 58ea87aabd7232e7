namespace Tarnwel;

// --boil: one creature of every kind that raids stands beside the hero and boils in oxygen, in a noon that doesn't end.
public sealed partial class OxygenBoil
{
    /// <summary>Pixels from the hero to the first creature, and between two creatures.</summary>
    const float ROW_FROM = 70, ROW_GAP = 12;

    /// <summary>Half of the least width in pixels that a creature gets.</summary>
    const float LEAST_HALF = 8;

    readonly bool showcase = LaunchKeys.OfWorld.Contains("--boil");
    bool shown;

    void Showcase(World w)
    {
        Cheats.Peace = true;
        w.BoilNoon();
        if (shown || !w.hero.Lives()) return;
        shown = true;
        float x = w.hero.X + ROW_FROM;
        var shownBreeds = RaidPlan.Breeds.Where(static breed => breed.Weight > 0).ToList();
        foreach (var breed in shownBreeds) x += Pose(w, breed, x) + ROW_GAP;
        Log.Info($"Кипение тварей: напоказ {shownBreeds.Count} видов у героя");
    }

    /// <summary>Hatches a creature to the right of "left", which is a world x, and returns its width in pixels.</summary>
    static float Pose(World w, RaidPlan.Breed breed, float left)
    {
        var enemy = w.Hatch(breed.Make(), side: 1);
        enemy.Posed = true;
        float half = LEAST_HALF;
        foreach (var r in enemy.Object.GetAll<SpriteRenderer>())
            if (r.Sprite.Lives()) half = Math.Max(half, r.Sprite.Rect.W / 2);
        enemy.X = left + half;
        enemy.Emerge(dir: 0);
        return 2 * half;
    }
}
