using Norvale.Content.Levels;
using Norvale.Content.Schemas;

// Makes the game's assets. Each command writes the same files every time.
switch (args)
{
    case ["levels", .. string[] options]:
        LevelsCommand.Run(options);
        break;
    case ["schemas"]:
        SchemasCommand.Run();
        break;
    default:
        Console.Error.WriteLine("Content levels [--show]    the English level pack and its dictionary");
        Console.Error.WriteLine("Content schemas            the JSON Schemas of all settings, from their classes");
        return 1;
}
return 0;
