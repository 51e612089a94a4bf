using Norvale.Content.Levels;

// Makes the game's assets. Each command writes the same files every time.
switch (args)
{
    case ["levels", .. string[] options]:
        LevelsCommand.Run(options);
        break;
    default:
        Console.Error.WriteLine("Content levels [--show]    the English level pack and its dictionary");
        return 1;
}
return 0;
