namespace Tarnwel;

public partial class World
{
    /// <summary>
    /// Shows a fallen cave's pollen: in the afternoon, the last cave on the right falls in front of the hero. Robots stand
    /// behind him.
    /// </summary>
    public void PollenDemo()
    {
        // HOUR: share of the day that is over. The others are pixels. NEAR: from the cave to the hero. GAP: from him to the first
        // robot behind him. SPREAD: from that to the last one. CAMP: from him to where they idle.
        const int ROBOTS = 4;
        const float HOUR = 0.6f, NEAR = 100, GAP = 40, SPREAD = 160, CAMP = 80;
        ShowDay(HOUR * DayLength);
        var standing = Caves.Where(cave => cave.Lives() && cave.Standing && cave.X > 0).OrderBy(cave => cave.X).ToArray();
        foreach (var cave in standing.SkipLast(1)) cave.SetFallen();
        if (standing.Length == 0)
        {
            // Without a cave to fall, the pollen comes down around the hero.
            CaveFell(cave: null);
            return;
        }
        var last = standing[^1];
        int side = last.X > HeroX ? 1 : -1;
        if (hero.Lives()) PutHero(last.X - NEAR * side);
        for (int i = 0; i < ROBOTS; i++)
        {
            float x = HeroX - (i * SPREAD / (ROBOTS - 1) + GAP) * side + Dice.Range(-20f, 20f);
            SpawnRobot(SideOf(x), x, Robot.Role.Citizen).CampX = HeroX - CAMP * side;
        }
        last.Damage(dmg: 1e9f, side, who: null);
    }
}
