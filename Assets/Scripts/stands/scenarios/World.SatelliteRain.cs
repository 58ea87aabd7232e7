using System.Collections;

namespace Tarnwel;

public partial class World
{
    /// <summary>Seconds between two satellites.</summary>
    const float SAT_RAIN = 7;

    /// <summary>Lets a satellite fall every few seconds, near the hero if there is no better place.</summary>
    public IEnumerator SatelliteRain()
    {
        while (true)
        {
            float x = SatelliteSpot();
            if (float.IsNaN(x))
            {
                int way = Dice.value < 0.5f ? -1 : 1;
                x = ClampToStage(HeroX + way * Dice.Range(450f, 900f));
            }
            DropSatellite(x);
            yield return Wait.Seconds(SAT_RAIN);
        }
    }
}
