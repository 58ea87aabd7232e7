namespace Tarnwel;

public partial class World
{
    /// <summary>
    /// If the settings ask for it, lets a person 16 pixels tall and a pilot of 17 stroll in front of the first house on
    /// the right.
    /// </summary>
    public void SpawnStrollers()
    {
        const float NO_HOUSE = 400;
        if (GameConfig.I.light.peopleTrial < 0.5f) return;
        float x = Backdrops.Where(house => house.Lives() && house.X > 0).MinBy(house => house.X)?.X ?? NO_HOUSE;
        MakeStroller("people_walker_16", from: x - 40, to: x + 40, start: x - 12, speed: 13.6f, "16 пикс");
        MakeStroller("people_astro_17",  from: x - 34, to: x + 46, start: x + 26, speed: 9.35f, "17 пикс");
        Log.Info("Мерило роста: 16/17@" + Whole(x));
    }

    /// <summary>Adds somebody who walks to and fro between two world x, at "speed" pixels per second, under a caption.</summary>
    public Stroller MakeStroller(string sheet, float from, float to, float start, float speed, string caption)
    {
        var stroller = Under<Stroller>(Stage);
        stroller.Init(sheet, from, to, start, speed, LitMaterial, caption);
        return stroller;
    }
}
