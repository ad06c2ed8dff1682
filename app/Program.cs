using Airport.App;

Log.Written += (level, text) => (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
LargeMemory.GiveBackAtOnce();
try
{
    var options = Options.Read(args);
    if (options.AsksForHelp) Console.Write(Options.Help);
    else if (options.MakePacks is { } folder) Packs.Make(options.Packs, folder);
    else return new Session(options).Run();
    return 0;
}
catch (WrongStart e)
{
    Console.Error.WriteLine(e.Message);
    Complaint.Show(e.Message);
    return 1;
}
catch (Exception e)
{
    Console.Error.WriteLine(e);
    Complaint.Show(e.GetBaseException() is DllNotFoundException ? Complaint.Incomplete : Complaint.Words("stopped", "The game has stopped because of a fault. What was played is kept."));
    return 1;
}
