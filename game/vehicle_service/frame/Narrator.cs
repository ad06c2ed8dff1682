namespace Airport.VehicleService;

/// <summary>Tells what is to be done next. A new task takes the word from the last one.</summary>
static class Narrator
{
    public static void Say(params string[] oneOf)
    {
        AudioControllerHelper.StopAllVoicesIfAnySpeaking();
        AudioController.PlayVoice(Chance.Of(oneOf));
    }

    public static void SayNotThis() => Say("mistake_1", "mistake_2", "mistake_3");
}
