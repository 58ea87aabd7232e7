namespace Tarnwel;

// The settings window writes its list's order here, so nothing else belongs into this file. Names that are no entries any more
// are passed over. Those with a "#" are the designers' pages, the others sections of the configuration.
public sealed partial class SettingsMenu
{
    const string BAKED_ORDER = "#forge,#sounds,#fx,game,protagonist,pack,boost,beam,turret,walls,tree,world," +
        "resources,light,fog,aurora,sun,weatherBiomes,sky,cloudsBiomes,camera,robots,blink,music," +
        "sounds,highlight,input,eclipse,titan,inspect,drones,warlord,layout,hardness,enemies,rifts," +
        "yardBiomes,bosses,worldMap,space,coop,progress,walkers,gaitBiomes,pets,outpost,snow,water," +
        "achievements,hints,mobile";
}
