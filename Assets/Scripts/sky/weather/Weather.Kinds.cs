/*
 * Names weather phases and rain kinds, whose order must stay because saves store their numbers.
 */
namespace Tarnwel;

public partial class Weather
{
    public enum Phase { Clear, Overcast, Rain, Storm, Hurricane, Snow, SnowStorm, Blizzard }

    public enum RainKind { Water, Acid, Blood }
}
